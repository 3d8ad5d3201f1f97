/// <summary>
/// An empty component: attaching it adds no disk check of its own.
/// </summary>
[NotBuilt]
public class OutOfDiskSpace : Component;
