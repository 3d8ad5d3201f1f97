using System.Collections;

/// <summary>Darkens the screen but for some objects, which carry a tag.</summary>
public class Highlighter : Component
{
    private const string HighlightTag = "HighlightTag";

    public Image img = null!;
    public Color darkColor = new(0.02f, 0.09f, 0.16f, 0.72f);
    public Color highlightColor = new(0.02f, 0.09f, 0.16f, 0);
    public int textureWidth = 128;
    public int textureHeight = 64;

    private GameObject[] highlightingObjs = [];
    private Texture? dynamicTex;
    private PixelArea[]? prevAreas;
    private CoroutineHandle? change;

    public static Highlighter? Inst { get; protected set; }

    public void Highlight(string[] highlightObjNames)
    {
        UpdateMgr.Inst.StartSequence(ref change, GameObject, Build());

        IEnumerator Build()
        {
            yield return null;
            UpdateHighlightingObjs();
            Draw(AreasOf(GetHighlightingObjs(highlightObjNames)));
            img.GameObject.SetActive(true);
        }
    }

    public void FinishHighlight()
    {
        UpdateMgr.Inst.StartSequence(ref change, GameObject, End());

        IEnumerator End()
        {
            yield return null;
            img.GameObject.SetActive(false);
        }
    }

    public GameObject? GetHighlightingGameObjectFromHighlightName(string name)
    {
        UpdateHighlightingObjs();
        return Array.Find(highlightingObjs, found => found.Name == name);
    }

    public void UpdateHighlightingObjs() =>
        highlightingObjs = [.. SceneManager.AllObjects(false).Where(static found => found.Tag == HighlightTag)];

    public GameObject[] GetHighlightingObjs(string[] names) => Array.FindAll(highlightingObjs, found => names.Contains(found.Name));

    protected override void OnCreated()
    {
        if (Inst.Exists())
            HOKU.Error("Duplicated Highlighter in the game!", HOKU.Topic.SOLITAIRE_GAME);
        else
            Inst = this;
    }

    protected override void OnDestroyed()
    {
        if (Inst == this)
            Inst = null;
        dynamicTex?.Dispose();
    }

    private PixelArea[] AreasOf(GameObject[] bright) => [.. bright.Select(static found => found.Transform).OfType<RectTransform>().Select(AreaOf)];

    private PixelArea AreaOf(RectTransform rect)
    {
        var (low, high) = ScreenSpace.CornersOf(rect);
        var scale = new Vector2((float)textureWidth / Screen.Width, (float)textureHeight / Screen.Height);
        return new PixelArea(Column(low.x * scale.x + 0.5f), Row(low.y * scale.y + 0.5f), Column(high.x * scale.x), Row(high.y * scale.y));

        int Column(float x) => Math.Clamp((int)x, 0, textureWidth - 1);
        int Row(float y) => Math.Clamp((int)y, 0, textureHeight - 1);
    }

    /// <summary>What shone last at the same places needs no new picture.</summary>
    private void Draw(PixelArea[] areas)
    {
        if (prevAreas != null && prevAreas.SequenceEqual(areas))
            return;
        prevAreas = areas;
        var pixels = new byte[textureWidth * textureHeight * 4];
        Fill(pixels, new PixelArea(0, 0, textureWidth - 1, textureHeight - 1), darkColor);
        foreach (var area in areas)
            Fill(pixels, area, highlightColor);
        if (dynamicTex == null)
            dynamicTex = new Texture(textureWidth, textureHeight, pixels);
        else
            dynamicTex.Replace(textureWidth, textureHeight, pixels);
        img.Sprite = new Sprite(dynamicTex, new Rect(0, 0, 1, 1), new Vector2(textureWidth, textureHeight));
    }

    /// <summary>Rows are counted from below, and stored from above.</summary>
    private void Fill(byte[] pixels, PixelArea area, Color color)
    {
        byte[] value = [Byte(color.r), Byte(color.g), Byte(color.b), Byte(color.a)];
        for (var y = area.Bottom; y <= area.Top; y++)
            for (var x = area.Left; x <= area.Right; x++)
                value.CopyTo(pixels, ((textureHeight - 1 - y) * textureWidth + x) * 4);

        static byte Byte(float part) => (byte)MathF.Round(Math.Clamp(part, 0, 1) * 255);
    }

    private readonly record struct PixelArea(int Left, int Bottom, int Right, int Top);
}
