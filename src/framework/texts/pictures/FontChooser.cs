/// <summary>The fonts that older screens name.</summary>
public class FontChooser : Component
{
    private static FontChooser? sInst;

    public FontSet[]? sets;

    private Dictionary<string, FontSet> mDict = [];

    public static bool InstExists => sInst.Exists();

    /// <summary>To be asked for only while <see cref="InstExists"/>.</summary>
    public static FontChooser Inst => sInst!;

    /// <summary>The set of a name, or the first one.</summary>
    public FontSet? GetFont(string name) => mDict.GetValueOrDefault(name) ?? sets?.FirstOrDefault();

    protected override void OnCreated()
    {
        mDict = (sets ?? []).ToDictionary(static set => set.name);
        if (sInst.Exists())
        {
            Log.Error("There are multiple FontChoosers");
            GameObject.SetActive(false);
            return;
        }
        sInst = this;
    }

    protected override void OnDestroyed()
    {
        if (sInst == this)
            sInst = null;
    }

    [Serializable]
    public class FontSet
    {
        public string name = "";
        public FontAtlas? font;

        /// <summary>Added to the size that a text asks for.</summary>
        public int sizeAdjust;
    }
}
