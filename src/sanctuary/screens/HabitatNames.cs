internal static class HabitatNames
{
    /// <summary>A kind of animal without a word of its own is called as the backend calls it.</summary>
    public static string HabitatName(this ITextWrapper text, string habitatType) =>
        text.Contains("as_habitat_" + habitatType) ? text.GetText("as_habitat_" + habitatType) : text.ConvertToTitleCase(habitatType.ToLowerInvariant());
}
