/// <summary>A view whose objects change with the theme of an event.</summary>
public interface IThemedView
{
    void SetThemeFromList(List<string>? themeIDs);

    void RemoveCurrentTheming();

    void DeactivateCurrentThemedGameObjects();

    void ResetDefaultReplacedGameObjects();

    void ResetDefaultReplacedImageSprites();

    void ActivateThemedGameObjects(ThemeEntry entry);

    void ReplaceThemedGameObjects(ThemeEntry entry);

    void ReplaceThemedImageSprites(ThemeEntry entry);
}
