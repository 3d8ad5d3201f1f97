/// <summary>
/// Uncertain comes first and is zero, so an unset status reads as uncertain.
/// </summary>
public enum NetworkStatus
{
    Uncertain,
    Online,
    Offline,
}
