/// <summary>The pictures that texts name as [[name]]. One chart serves the whole game.</summary>
public class IconChart : Component
{
    private static IconChart? sInst;

    public IconInfo[]? icons;

    /// <summary>
    /// Case does not matter: [[Coin]] and [[coin]] find the same picture.
    /// </summary>
    private readonly Dictionary<string, IconInfo> mDict = new(StringComparer.OrdinalIgnoreCase);

    public static IconChart Inst
    {
        get
        {
            if (sInst.OrNull() is { } known)
                return known;
            // A chart in the scene may be asked for before its own OnCreated; it is registered
            // here, and OnCreated then finds nothing left to do. Without one, an empty chart is
            // made, and Lookup finds nothing in it.
            if (GameObject.Find(nameof(IconChart)).OrNull()?.GetComponent<IconChart>() is { } placed)
                placed.Register();
            else
                new GameObject($"{nameof(IconChart)}(Clone)").AddComponent<IconChart>();
            return sInst!;
        }
    }

    /// <summary>For labels that draw their pictures themselves; makes no chart.</summary>
    public static Sprite? Picture(string name) => sInst.OrNull()?.Lookup(name)?.sprite;

    /// <summary>
    /// An unknown name gives null, and MakeRoom then leaves one blank without a picture.
    /// </summary>
    public IconInfo? Lookup(string name) => mDict.GetValueOrDefault(name);

    public IEnumerable<string> GetNames() => mDict.Keys;

    protected override void OnCreated() => Register();

    protected override void OnDestroyed()
    {
        // A second chart that was turned away must not clear the one in use.
        if (sInst == this)
            sInst = null;
    }

    private void Register()
    {
        if (sInst == this)
            return;
        if (sInst.Exists())
        {
            Log.Error("There are multiple IconCharts");
            GameObject.SetActive(false);
            return;
        }
        sInst = this;
        // The key is nameOverride, else the name of the texture; an icon with neither is left out,
        // even if it has a sprite. Of two icons with one name the later wins.
        foreach (var icon in icons ?? [])
            if ((string.IsNullOrEmpty(icon.nameOverride) ? icon.texture?.Name : icon.nameOverride) is { Length: > 0 } name)
                mDict[name] = icon;
    }

    /// <summary>What other renderers share of it.</summary>
    [Serializable]
    public class IconInfoPartial
    {
        public GameObject? gameObject;
        public Texture? texture;
        public Mesh? mesh;
        public Material? material;
        public Vector3 offset;
        public Vector3 rotation;
        public Vector3 scale = Vector3.one;
    }

    [Serializable]
    public class IconInfo : IconInfoPartial
    {
        /// <summary>How many blanks make room for it.</summary>
        public int spaceWidth = 4;
        public string nameOverride = "";
        public Sprite? sprite;
        public Material? spriteMat;
    }
}
