/// <summary>
/// Joins a 36-character guid, stripped of its dashes, with a 4-character suffix, and falls back to
/// the default value when either length differs.
/// </summary>
public static class GuidUtils
{
    private const int GuidLength = 36;
    private const int SuffixLength = 4;

    public static string CreateSyntheticIdSafeTypedGuid(string? guid, string? suffix, string defaultValue) =>
        guid is { Length: GuidLength } && suffix is { Length: SuffixLength } ? guid.Replace("-", "") + suffix : defaultValue;
}
