/// <summary>
/// The flags combine by bits: ForceIPv4 (1) and ForceHttp (2) give ForceIPv4AndHttp (3).
/// </summary>
[Flags]
public enum NetworkMode
{
    Default = 0,
    ForceIPv4 = 1,
    ForceHttp = 2,
    ForceIPv4AndHttp = 3,
}
