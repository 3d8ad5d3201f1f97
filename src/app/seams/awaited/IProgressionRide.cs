/// <summary>
/// Gives implementers a common type but asks nothing of them.
/// </summary>
public interface IProgressionRide;
