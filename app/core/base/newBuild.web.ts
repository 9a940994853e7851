const PATIENCE = 10_000;

/** What the app's page begins with. The names change with what the scripts hold. */
const scriptsOf = (page: Document) =>
  Array.from(page.querySelectorAll('#root ~ script'), (script) =>
    script.getAttribute('src'),
  ).join();

let isThere = false;

/** An open page can't fetch anything more of its build once the server has another. */
export const newBuild = {
  /** Compares the page with what the server has now. Answers whether it has the app's page at all. */
  async look() {
    try {
      const signal = AbortSignal.timeout(PATIENCE);
      const answer = await fetch('/', { cache: 'no-store', signal });
      const page = new DOMParser().parseFromString(await answer.text(), 'text/html');
      if (!scriptsOf(page)) return false;
      isThere = scriptsOf(page) !== scriptsOf(document);
      return true;
    } catch {
      return false;
    }
  },

  isThere: () => isThere,
};
