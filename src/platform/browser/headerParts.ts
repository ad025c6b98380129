const nothing = () => null;

/** The bars that the pages' library brings: ours are part of the pages. */
export {nothing as Header, nothing as HeaderContainer};
