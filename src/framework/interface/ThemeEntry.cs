/// <summary>What a view changes for one theme.</summary>
[Serializable]
public class ThemeEntry
{
    public string? ThemeID;
    public GameObject[] GameObjectsToActivate = [];
    public GameObject[] GameObjectsToDeactivate = [];
    public ThemeEntry_ReplaceGameObject[] GameObjectsToReplace = [];
    public ThemeEntry_ImageSpriteAndMaterial[] ImageSpritesToReplace = [];
}

/// <summary>Puts another object into a field of the view.</summary>
[Serializable]
public class ThemeEntry_ReplaceGameObject
{
    public string FieldName = "";
    public GameObject? ThemedGameObject;
}

[Serializable]
public class ThemeEntry_ImageSpriteAndMaterial
{
    public Image ImageToUpdate = null!;
    public Sprite? ThemedSprite;

    [OptionalReference]
    public Material? ThemedMaterial;
}

/// <summary>For features that choose a whole object by theme.</summary>
[Serializable]
public class GameObjectThemeEntry
{
    public string ThemeID = "";
    public GameObject? ThemedGameObject;
}

[Serializable]
public class PrefabInstanceThemeEntry
{
    public string ThemeID = "";
    public PrefabInstance? ThemedPrefabInstance;
}
