namespace Jorn.V1_0;

/// <summary>An element of the older interface.</summary>
[NotBuilt]
public class euView : Dispatcher;
