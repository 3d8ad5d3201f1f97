/// <summary>A template and the key by which a screen picks it from a list.</summary>
[Serializable]
public class PrefabWithKey
{
    public GameObject? Prefab;
    public string Key = "";
}
