/*
 * Turns a default text or a localization key into letters on a mesh. UpdateText is the centre: it
 * translates and cuts the text, makes room for icons, then has LayoutText and UpdateMesh do the
 * rest. It does nothing before Awake has run, and stops short of the layout while there is no
 * activeMaterial. Awake comes from OnCreated if the label has a parent view or needs no canvas,
 * otherwise from Initialize.
 */
namespace Jorn.V1_0;

/// <summary>
/// A text that fills its view: it breaks its lines between words, shrinks to fit, and can appear letter by letter. It doesn't follow a change
/// of language by itself; lay it out again, or call <see cref="UpdateText"/>.
/// </summary>
public partial class euLabel : euView
{
    private const int HighScreenWidth = 1599;

    public HorizontalAlignment horizontalAlignment = HorizontalAlignment.Center;
    public VerticalAlignment verticalAlignment = VerticalAlignment.Center;

    /// <summary>One letter below the other.</summary>
    public bool verticalOrientation;
    public bool multiLine;

    /// <summary>Longer texts are cut; 0 for never.</summary>
    public int maxChars;
    public bool shrinkToFit;
    public string defaultText = "";
    public string localizationKey = "";
    public bool useDynamicFont = true;

    [OptionalReference]
    public FontAtlas? bitmapFont;

    /// <summary>For wide screens.</summary>
    [OptionalReference]
    public FontAtlas? bitmapFontHigh;

    [OptionalReference]
    public DynamicFont? dynamicFont;

    /// <summary>In pixels of the canvas.</summary>
    public float fontSize = 32;

    /// <summary>How wide the letters are, 1 being their own width.</summary>
    public float fontStretch = 1;
    public float interLineSpacing;

    /// <summary>The room for the rim of drawn letters.</summary>
    public int strokeCompensation;

    [OptionalReference]
    public Material? m_material;

    /// <summary>It stands in no canvas.</summary>
    public bool canvasless;

    private readonly LetterMesh letters = new();
    private MeshRenderer? meshRenderer;
    /// <summary>
    /// The label's own copy, null until SetupMaterial has found both a renderer and a font.
    /// </summary>
    private Material? activeMaterial;
    private FontAtlas? activeBitmapFont;
    /// <summary>
    /// Taken from defaultText by the DefaultText setter and RegenerateAll, so writing the field
    /// alone doesn't change what shows.
    /// </summary>
    private string displayText = "";
    private string renderText = "";
    private float textLengthFactor = 1;
    private bool awoken;

    /// <summary>
    /// BlockStart computes with these numbers, so they must keep their values.
    /// </summary>
    public enum HorizontalAlignment
    {
        Left = 0,
        Center = 1,
        Right = 2,
    }

    public enum VerticalAlignment
    {
        Top = 0,
        Center = 1,
        Bottom = 2,
    }

    public string DefaultText
    {
        get => defaultText;
        set
        {
            defaultText = displayText = value;
            UpdateText();
        }
    }

    public string RenderText => renderText;

    public string LocalizationKey
    {
        get => localizationKey;
        set
        {
            localizationKey = value;
            UpdateText();
        }
    }

    public Material? material
    {
        get => m_material;
        // The new copy reaches the renderer with the next UpdateMesh, which this setter doesn't
        // call.
        set
        {
            m_material = value;
            SetupMaterial();
        }
    }

    public FontAtlas? BitmapFont => activeBitmapFont.OrNull() ?? (activeBitmapFont = ChooseFont());

    /// <summary>How much of the text shows.</summary>
    public float TextLengthFactor
    {
        get => textLengthFactor;
        set
        {
            // The mesh is rebuilt only if the number of letters changes: with 10 letters, going
            // from 0.5 to 0.54 stays at 5.
            var before = RenderTextLength;
            textLengthFactor = value;
            if (before != RenderTextLength && activeMaterial != null)
                UpdateMesh();
        }
    }

    /// <summary>
    /// Halves round to the even number, so 10 letters at 0.25 show 2. Factors outside 0 to 1 are
    /// clamped.
    /// </summary>
    private int RenderTextLength => Math.Clamp((int)MathF.Round(renderText.Length * textLengthFactor), 0, renderText.Length);

    /// <summary>
    /// Without a font, only null or blank text passes.
    /// </summary>
    public bool CanRenderAll(string? s) => useDynamicFont || (BitmapFont?.ContainsAll(s) ?? string.IsNullOrWhiteSpace(s));

    public void RegenerateAll()
    {
        // Comes first, since UpdateText lays nothing out without the material.
        SetupMaterial();
        displayText = defaultText;
        UpdateText();
    }

    public void UpdateText()
    {
        if (!awoken)
            return;
        LocalizeText();
        // The trim runs before a written \n becomes a line break, so one at the very end isn't
        // trimmed away.
        renderText = InlinePicText.ReplaceSpecialCharacters(renderText.TrimEnd(' ', '\n', '\t').Replace("\\n", "\n"));
        // Must precede the layout, as the icons' positions count characters of this final text.
        renderText = InlinePicText.MakeRoom(renderText, out firstIcon, true);
        if (activeMaterial == null)
            return;
        LayoutText();
        UpdateMesh();
    }

    public void ClearMaterialReferences()
    {
        m_material = null;
        activeBitmapFont = bitmapFont = bitmapFontHigh = null;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        meshRenderer = GameObject.GetOrAddComponent<MeshRenderer>();
        if (canvasless || parentView.Exists())
            Awake();
    }

    protected override void Initialize(bool forEditor)
    {
        base.Initialize(forEditor);
        // Initialize may come before OnCreated when a canvas sets up its tree, so the renderer is
        // fetched in both.
        meshRenderer ??= GameObject.GetOrAddComponent<MeshRenderer>();
        if (!awoken)
            Awake();
    }

    protected override void Layout(bool forEditor)
    {
        base.Layout(forEditor);
        UpdateText();
    }

    protected override void OnDestroyed()
    {
        // The mesh is made by SetupMaterial when the renderer has none, so it goes with the label.
        Destroy(meshRenderer.OrNull()?.Mesh);
        ClearMaterialReferences();
    }

    private void Awake()
    {
        awoken = true;
        RegenerateAll();
    }

    private void SetupMaterial()
    {
        // Forgets the cached font, so that BitmapFont chooses again from the current settings.
        activeBitmapFont = null;
        if (meshRenderer is not { } renderer || BitmapFont is not { } font)
            return;
        // Cloned because the next line sets the texture, which would otherwise change a material
        // that others share.
        activeMaterial = (m_material ?? Material.Letters).Clone();
        activeMaterial.Texture = font.image;
        renderer.Mesh ??= new Mesh();
    }

    private FontAtlas? ChooseFont()
    {
        // The high font is used from a width of 1600 on, if there is one.
        if (!useDynamicFont)
            return DeviceInfo.ScreenWidth > HighScreenWidth && bitmapFontHigh.Exists() ? bitmapFontHigh : bitmapFont;
        var atlas = GameObject.GetOrAddComponent<FontAtlas>();
        if (dynamicFont.Exists())
            atlas.Take(dynamicFont);
        return atlas;
    }

    private void LocalizeText()
    {
        // Starts from displayText each time, so repeated calls don't cut or translate an earlier
        // result.
        renderText = displayText;
        // A key such as "main menu" is looked up as "main_menu".
        var key = localizationKey.Replace(' ', '_').Replace('\n', '_');
        if (key.Length > 0)
            renderText = Text.Inst.TranslateWithFallback(key, renderText);
        // Cuts after translating, so the limit applies to the text in the current language.
        if (maxChars > 0 && maxChars < renderText.Length)
            renderText = renderText[..maxChars];
    }
}
