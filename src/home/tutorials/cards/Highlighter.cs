using System.Collections;

/// <summary>Darkens the screen but for some objects, which carry a tag.</summary>
public class Highlighter : Component
{
    private const string HighlightTag = "HighlightTag";

    /// <summary>What points at them is bright, too.</summary>
    private const string Pointer = "pointer";

    public Image img = null!;
    public Color darkColor = new(0.02f, 0.09f, 0.16f, 0.72f);
    public Color highlightColor = new(0.02f, 0.09f, 0.16f, 0);
    public int textureWidth = 128;
    public int textureHeight = 64;

    private GameObject[] highlightingObjs = [];
    private GameObject[] bright = [];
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
            bright = GetHighlightingObjs([.. highlightObjNames, Pointer]);
            Draw(AreasOf(bright));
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

    /// <summary>What is lit may still slide into its place.</summary>
    protected override void OnLateStep()
    {
        if (bright.Length > 0 && img.GameObject.ActiveSelf && Array.TrueForAll(bright, static found => found.Exists()))
            Draw(AreasOf(bright));
    }

    private PixelArea[] AreasOf(GameObject[] objects) => [.. objects.Select(static found => found.Transform).OfType<RectTransform>().Select(AreaOf)];

    private PixelArea AreaOf(RectTransform rect)
    {
        var (low, high) = ScreenSpace.CornersOf(rect);
        var scale = new Vector2((float)textureWidth / Screen.Width, (float)textureHeight / Screen.Height);
        return new PixelArea(low.x * scale.x, low.y * scale.y, high.x * scale.x, high.y * scale.y);
    }

    /// <summary>What shone last at the same places needs no new picture.</summary>
    private void Draw(PixelArea[] areas)
    {
        if (prevAreas != null && prevAreas.SequenceEqual(areas))
            return;
        prevAreas = areas;
        var pixels = new byte[textureWidth * textureHeight * 4];
        for (var y = 0; y < textureHeight; y++)
            for (var x = 0; x < textureWidth; x++)
                Write(Color.Lerp(darkColor, highlightColor, LightAt(areas, x + 0.5f, y + 0.5f)), pixels.AsSpan(((textureHeight - 1 - y) * textureWidth + x) * 4));
        if (dynamicTex == null)
            dynamicTex = new Texture(textureWidth, textureHeight, pixels);
        else
            dynamicTex.Replace(textureWidth, textureHeight, pixels);
        img.Sprite = new Sprite(dynamicTex, new Rect(0, 0, 1, 1), new Vector2(textureWidth, textureHeight));
    }

    private static float LightAt(PixelArea[] areas, float x, float y)
    {
        var light = 0f;
        foreach (var area in areas)
            light = MathF.Max(light, area.LightAt(x, y));
        return light;
    }

    private static void Write(Color color, Span<byte> pixel)
    {
        (pixel[0], pixel[1], pixel[2], pixel[3]) = (Byte(color.r), Byte(color.g), Byte(color.b), Byte(color.a));

        static byte Byte(float part) => (byte)MathF.Round(Math.Clamp(part, 0, 1) * 255);
    }

    /// <summary>In pixels of the texture, counted from below. Its corners are as round as those of buttons and cards.</summary>
    private readonly record struct PixelArea(float Left, float Bottom, float Right, float Top)
    {
        private const float Roundness = 0.3f;
        private const float Softness = 1.5f;

        /// <summary>1 inside, 0 outside, and between them at the edge.</summary>
        public float LightAt(float x, float y)
        {
            var (width, height) = (Right - Left, Top - Bottom);
            var radius = MathF.Min(width, height) * Roundness;
            var across = MathF.Abs(x - (Left + Right) / 2) - width / 2 + radius;
            var up = MathF.Abs(y - (Bottom + Top) / 2) - height / 2 + radius;
            var distance = new Vector2(MathF.Max(across, 0), MathF.Max(up, 0)).magnitude + MathF.Min(MathF.Max(across, up), 0) - radius;
            return Math.Clamp(0.5f - distance / Softness, 0, 1);
        }
    }
}
