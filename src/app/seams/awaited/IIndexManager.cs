/// <summary>
/// An empty interface, which SeamServices doesn't register because it lacks GameService.
/// </summary>
public interface IIndexManager;
