/// <summary>
/// An empty interface without the GameService mark, so SeamServices.All leaves it out.
/// </summary>
public interface IAnimateToTarget;
