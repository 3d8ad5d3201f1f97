/*
 * Turns a key or plain words into the mesh of one text and keeps its colour and visibility
 * current. OnCreated leads to Initialize, which fetches the font, gives the renderer its own
 * material and mesh, and sends text through DrawNonLocalizedText or straight to DrawLocalizedText,
 * where Draw builds the letters. Words given before there is a font wait in text until Initialize
 * reads them. The renderer is on only while enableRender is true and mHideCount is below one;
 * OnLateStep adds a hide of its own when the text has faded out and takes it back when the text
 * returns.
 */
using System.Collections;

/// <summary>
/// A text in the world, drawn as one mesh. It breaks its lines itself, shrinks where it has to, and puts pictures between its words.
/// Sizes are in units of its own object.
/// </summary>
public partial class TextField : Component
{
    private const string Untranslated = "NOLOC:";
    private const int HighScreenWidth = 1919;
    private const float Invisible = 0.02f;

    public Alignment alignment = Alignment.Center;

    /// <summary>A key, or words whose key has underscores between them.</summary>
    public string text = "";

    /// <summary>Longer lines are broken; 0 for never.</summary>
    public float width;
    public int multilineLimit;
    public int renderQueue;
    public bool dontLocalize;
    public string fontName = "Default";

    /// <summary>For wide screens.</summary>
    public string highFontName = "";
    public Color color = Color.white;

    /// <summary>What animations write.</summary>
    public Color animColor = Color.white;

    /// <summary>What other code sets.</summary>
    public Color modColor = Color.white;
    public Color tint = Color.white;
    public float fontSize = 1;

    /// <summary>Numbers that count up don't wobble then.</summary>
    public bool fixedWidth;
    public int maxLines;
    public float maxWidth;
    public bool forceSingleLine;

    /// <summary>No picture stands alone at the end of a line.</summary>
    public bool specialIconAccomodations = true;

    [OptionalReference]
    public Transform? sortingPivot;
    public bool placeInCenter;

    /// <summary>On small screens the letters grow.</summary>
    public bool screenSizeHack;
    public float screenSizeHack_minFontSize = 49;
    public float screenSizeHack_maxFontSize = 96;
    public float screenSizeHack_screenHeightLimit;
    public float lineSpace;

    [OptionalReference]
    public MaskPlane? mask;

    [OptionalReference]
    public Material? mMaterial;

    private readonly LetterMesh letters = new();
    private MeshRenderer? mRenderer;
    private FontAtlas? mFont;
    private Color? mLastColor;
    private float mFontScale = 1;
    private int mSizeAdjust;
    private int mHideCount;
    /// <summary>
    /// How many of the hides in mHideCount come from OnLateStep, so that it takes back only its own
    /// and leaves those of other callers.
    /// </summary>
    private int mShouldHideCounter;
    private bool enableRender = true;

    public enum Alignment
    {
        Left = 0,
        Right = 1,
        Center = 2,
    }

    /// <summary>What was drawn last.</summary>
    public string currentText { get; private set; } = "";

    public Transform Root => Transform;

    /// <summary>
    /// Also true before Initialize has made the renderer, since null does not match the pattern.
    /// </summary>
    public bool visible => mRenderer is not { Enabled: false };

    public bool IsRendering => enableRender;

    public bool IsHidden => mHideCount > 0;

    public bool IsMultiline => !IsZero(width) || multilineLimit > 0;

    public Material? material => mMaterial;

    /// <summary>
    /// The four colours multiply, alpha too: 0.5 in color and 0.5 in animColor give 0.25, and a 0
    /// in one of them hides the text.
    /// </summary>
    private Color Shown => modColor * color * animColor * tint;

    public static bool IsZero(float u) => u < 1e-30f;

    public FontAtlas? GetFont() => mFont;

    public void Initialize()
    {
        // Cleared so that DrawLocalizedText does not take the words for already drawn and skip
        // them.
        currentText = "";
        mRenderer = GameObject.GetOrAddComponent<MeshRenderer>();
        mRenderer.SortingPivot ??= sortingPivot;
        if (!FontChooser.InstExists || FontChooser.Inst.GetFont(NameOfFont()) is not { font: { } font } set)
            return;
        (mFont, mSizeAdjust) = (font, set.sizeAdjust);
        // Texture, queue and colour are changed from here on, so they go to a clone and leave the
        // shared material alone.
        mMaterial = (mMaterial.OrNull() ?? Material.Letters).Clone();
        mMaterial.Texture = font.image;
        mMaterial.RenderQueue += renderQueue;
        mRenderer.Mesh = new Mesh { Name = nameof(TextMesh) };
        mask.OrNull()?.AddRenderer(mRenderer);
        mLastColor = null;
        ForceTextOutlineColor();
        if (dontLocalize)
            DrawLocalizedText(text, false);
        else
            DrawNonLocalizedText(text);
        ApplyVisibility();
    }

    /// <summary>Takes a key; what is no key shows as it is.</summary>
    public void DrawNonLocalizedText(string? atext)
    {
        atext ??= "";
        DrawLocalizedText(atext.StartsWith(Untranslated, StringComparison.Ordinal) ? atext[Untranslated.Length..] : Translate(atext), false);
    }

    /// <summary>The same words again change nothing, unless it is forced.</summary>
    public void DrawLocalizedText(string? atext, bool force)
    {
        atext ??= "";
        if (atext == currentText && !force)
            return;
        // Nothing can be drawn without a font, so the words wait in text, and dontLocalize keeps
        // Initialize from translating them a second time.
        if (mFont == null)
        {
            (text, dontLocalize) = (atext, true);
            return;
        }
        currentText = atext;
        Draw(atext);
    }

    public void SetMaxLines(int lines)
    {
        maxLines = lines;
        // Forced, because the words are the same and would otherwise not be drawn again in the new
        // layout.
        DrawLocalizedText(currentText, true);
    }

    public void SetMultiLineWidth(float newWidth)
    {
        width = newWidth;
        DrawLocalizedText(currentText, true);
    }

    public void SetMaxWidth(float max)
    {
        maxWidth = max;
        DrawLocalizedText(currentText, true);
    }

    public void EnableRendering(bool enable)
    {
        enableRender = enable;
        ApplyVisibility();
    }

    public void EnableFontRendering(Dispatcher sender) => EnableRendering(true);

    public void DisableFontRendering(Dispatcher sender) => EnableRendering(false);

    /// <summary>Each call needs its counterpart.</summary>
    public void Hide(bool hide)
    {
        // A count, not a flag, so that several callers can hide the text independently: after two
        // hides, one Hide(false) still leaves it hidden.
        mHideCount += hide ? 1 : -1;
        ApplyVisibility();
    }

    public void TempEnableRendering(bool enable) => Hide(!enable);

    public void ResetShouldHideCounter() => mShouldHideCounter = 0;

    public void SetTextOutlineColor(float alpha, bool force)
    {
        var now = Shown.WithAlpha(alpha);
        // Without a material nothing happens, even if forced; an unchanged colour is skipped only
        // when not forced.
        if (mMaterial == null || !force && now == mLastColor)
            return;
        mLastColor = mMaterial.Color = now;
        letters.FadePictures(alpha);
    }

    public void ForceTextOutlineColor() => SetTextOutlineColor(Shown.a, true);

    /// <summary>
    /// "Play now" is looked up as "Play_now", with the words as given for a fallback.
    /// </summary>
    internal static string Translate(string text) =>
        Text.Inst.TranslateWithFallback(text.Replace(' ', '_').Replace('\n', '_'), text);

    protected override void OnCreated()
    {
        if (dontLocalize || text.StartsWith(Untranslated, StringComparison.Ordinal))
            Initialize();
        else
            UpdateMgr.Inst.StartSequence(GameObject, InitializeInTurn(), SequenceType.RealTime);
    }

    protected override void OnLateStep()
    {
        if (!enableRender)
            return;
        var alpha = Shown.a;
        if (alpha <= Invisible)
        {
            // Adds a hide only if there is none yet, so that they do not pile up with each step
            // while the text stays faded.
            if (!IsHidden)
            {
                Hide(true);
                mShouldHideCounter++;
            }
            return;
        }
        for (; mShouldHideCounter > 0; mShouldHideCounter--)
            Hide(false);
        SetTextOutlineColor(alpha, false);
    }

    protected override void OnDestroyed() => Destroy(mRenderer.OrNull()?.Mesh);

    private IEnumerator InitializeInTurn()
    {
        Initialize();
        yield break;
    }

    /// <summary>
    /// A width of 1920 is the first that takes highFontName, and only if one is named.
    /// </summary>
    private string NameOfFont() => highFontName.Length > 0 && DeviceInfo.ScreenWidth > HighScreenWidth ? highFontName : fontName;

    private void ApplyVisibility() => mRenderer.OrNull()?.Enabled = enableRender && mHideCount < 1;
}
