/// <summary>
/// An empty class that holds no touch, listed by SeamReport.
/// </summary>
[NotBuilt]
public class TouchRef;
