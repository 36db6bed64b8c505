/** The first page: small, so that it speaks at once, while the game itself is on its way. */
const isPageBuild = document.body.dataset.build === 'page';
const game = isPageBuild ? import('./browserPage') : import('./androidInBrowser');

for (const button of document.querySelectorAll('button')) {
  button.addEventListener('click', async () => {
    // Browsers let a page speak and sound only after something that its reader has done: this.
    speechSynthesis?.speak(new SpeechSynthesisUtterance(''));
    (await game).start(button.value === 'ear');
  });
}
