/// <summary>
/// An empty class with no base or state, listed by SeamReport.
/// </summary>
[NotBuilt]
public class Iris;
