/// <summary>
/// An empty interface; it declares no way to create a request.
/// </summary>
public interface IWebRequestFactory;
