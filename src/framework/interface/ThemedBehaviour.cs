using System.Reflection;

/// <summary>
/// What screens and views have in common: for an event, some objects appear, others go, and references and pictures change. All is put back
/// before the next theme, and when the theme is removed.
/// </summary>
public abstract class ThemedBehaviour : ValidatedMonoBehaviourWithAssetRefs, IThemedView
{
    public static readonly string NO_CUR_THEME = "No theme would ever use this string as an ID!!!!";

    private readonly List<GameObject> activatedThemeObjects = [];
    private readonly List<GameObject> deactivatedThemeObjects = [];
    private readonly Dictionary<string, GameObject?> replacedThemeObjects = [];
    private readonly Dictionary<Image, ThemeEntry_ImageSpriteAndMaterial> replacedThemeImages = [];

    /// <summary>The first one holds where no other fits.</summary>
    public ThemeEntry[] Themes = [];

    private string? curThemeID = NO_CUR_THEME;

    /// <summary>A screen that has its theme already keeps it; a view puts it on anew each time.</summary>
    protected virtual bool KeepsSameTheme => true;

    public virtual void SetThemeFromList(List<string>? themeIDs) => SetTheme(themeIDs?.Find(HasThemeEntry));

    protected virtual void SetTheme(string? themeID)
    {
        if (themeID == curThemeID)
            return;
        RemoveCurrentTheming();
        if (KeepsSameTheme)
            curThemeID = themeID;
        if (Themes.Length == 0)
            return;
        var entry = GetThemeEntry(themeID);
        ActivateThemedGameObjects(entry);
        DeactivateThemedGameObjects(entry);
        ReplaceThemedGameObjects(entry);
        ReplaceThemedImageSprites(entry);
    }

    public virtual void RemoveCurrentTheming()
    {
        ReactivateDisabledFromThemeGameObjects();
        DeactivateCurrentThemedGameObjects();
        ResetDefaultReplacedGameObjects();
        ResetDefaultReplacedImageSprites();
        curThemeID = NO_CUR_THEME;
    }

    public virtual void ReactivateDisabledFromThemeGameObjects() => SwitchAll(deactivatedThemeObjects, true);

    public virtual void DeactivateCurrentThemedGameObjects() => SwitchAll(activatedThemeObjects, false);

    public virtual void ResetDefaultReplacedGameObjects()
    {
        foreach (var (name, before) in replacedThemeObjects)
            FindField(name)!.SetValue(this, before);
        replacedThemeObjects.Clear();
    }

    public virtual void ResetDefaultReplacedImageSprites()
    {
        foreach (var (image, before) in replacedThemeImages)
            if (image.Exists())
                (image.Sprite, image.Material) = (before.ThemedSprite, before.ThemedMaterial);
        replacedThemeImages.Clear();
    }

    protected virtual ThemeEntry GetThemeEntry(string? themeID) => Array.Find(Themes, entry => entry.ThemeID == themeID) ?? Themes[0];

    public virtual void DeactivateThemedGameObjects(ThemeEntry entry) => Array.ForEach(entry.GameObjectsToDeactivate, DeactivateThemedGameObject);

    protected virtual void DeactivateThemedGameObject(GameObject go)
    {
        deactivatedThemeObjects.Add(go);
        go.SetActive(false);
    }

    public virtual void ActivateThemedGameObjects(ThemeEntry entry) => Array.ForEach(entry.GameObjectsToActivate, ActivateThemedGameObject);

    protected virtual void ActivateThemedGameObject(GameObject go)
    {
        activatedThemeObjects.Add(go);
        go.SetActive(true);
    }

    public virtual void ReplaceThemedGameObjects(ThemeEntry entry) => Array.ForEach(entry.GameObjectsToReplace, ReplaceThemedGameObject);

    protected virtual void ReplaceThemedGameObject(ThemeEntry_ReplaceGameObject rgo)
    {
        if (FindField(rgo.FieldName) is not { } field)
        {
            HOKU.Error($"The theme of {GameObject.Path} replaces '{rgo.FieldName}', but {GetType().Name} has no object of that name", HOKU.Topic.NONE);
            return;
        }
        replacedThemeObjects.Add(rgo.FieldName, field.GetValue(this) as GameObject);
        field.SetValue(this, rgo.ThemedGameObject);
    }

    public virtual void ReplaceThemedImageSprites(ThemeEntry entry) => Array.ForEach(entry.ImageSpritesToReplace, ReplaceThemedImageSprite);

    protected virtual void ReplaceThemedImageSprite(ThemeEntry_ImageSpriteAndMaterial r)
    {
        var image = r.ImageToUpdate;
        replacedThemeImages.Add(image, new ThemeEntry_ImageSpriteAndMaterial
        {
            ImageToUpdate = image,
            ThemedSprite = image.Sprite,
            ThemedMaterial = image.Material,
        });
        (image.Sprite, image.Material) = (r.ThemedSprite, r.ThemedMaterial);
    }

    private bool HasThemeEntry(string? themeID) => Array.Exists(Themes, entry => entry.ThemeID == themeID);

    private static void SwitchAll(List<GameObject> objects, bool active)
    {
        foreach (var one in objects)
            if (one.Exists())
                one.SetActive(active);
        objects.Clear();
    }

    /// <summary>Private fields of a base class belong to the view as well.</summary>
    private FieldInfo? FindField(string name)
    {
        for (var type = GetType(); type != null; type = type.BaseType)
            if (type.GetField(name, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic) is { } field)
                return field.FieldType.IsAssignableFrom(typeof(GameObject)) ? field : null;
        return null;
    }
}
