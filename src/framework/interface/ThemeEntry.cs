/// <summary>What a view changes for one theme.</summary>
[Serializable]
public partial class ThemeEntry
{
    public string ThemeID = "";
    public GameObject[] GameObjectsToActivate = [];
    public GameObject[] GameObjectsToDeactivate = [];
    public ThemeEntry_ReplaceGameObject[] GameObjectsToReplace = [];
}

[Serializable]
public class ThemeEntry_ReplaceGameObject
{
    public string FieldName = "";
    public GameObject? ThemedGameObject;
}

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
