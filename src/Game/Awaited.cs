// Types that are still on their way. Whoever brings one deletes its line here.

namespace Vantor;

public interface IContentManager;
