using System.Collections;

/// <summary>
/// Puts pictures between the words of the label beside it. Each [[name]] becomes as many blanks as the picture is wide, and the picture lies
/// over them.
/// </summary>
public partial class InlinePicText : Component
{
    private const string Unused = "Unused";
    private const string HeldTogether = "\u00A0\u00A0";
    private static readonly char[] Blanks = [' ', '\n', '\t'];

    /// <summary>Holds its room where a common blank would vanish: at the end of a line.</summary>
    internal const char Room = '\u00A0';

    /// <summary>x: where between the first and the last blank the picture's middle lies; y: how far down the line, as a part of its height.</summary>
    public Vector2 manualAdjust = new(0.5f, 0.5f);
    public float manualSizeAdjust = 1;

    /// <summary>What of the blanks stays free.</summary>
    public float leftRightPadding = 1;

    /// <summary>The last text that was given, before its pictures became blanks.</summary>
    [NotStored]
    public string? originText;

    private Label? m_textUI;
    private CoroutineHandle? fillingInCoro;
    private IconCalcInfo? listHead;

    public Label? textUI => m_textUI.OrNull() ?? (m_textUI = GetComponent<Label>());

    /// <summary>
    /// Shows a text with its pictures; letter by letter if there is a time between them. A second label may show what needs neither.
    /// </summary>
    public static void DrawLocalizedText(Label? textUI_, string? originalText, float timeBetweenChars = 0, Label? tmpText = null)
    {
        if (!textUI_.Exists())
            return;
        if (textUI_.GetComponent<InlinePicText>() == null)
        {
            SetText(textUI_, originalText?.Replace("__", HeldTogether));
            return;
        }
        var finalText = TransformOriginalTextToFinalText(originalText, textUI_);
        if (ShouldUseTmpText(tmpText) && CanUseTmpText(originalText, finalText, timeBetweenChars))
        {
            UseTmpText(textUI_, tmpText!, finalText);
            return;
        }
        UseEngineText(textUI_, tmpText, timeBetweenChars, finalText, originalText);
        if (ShouldUseTmpText(tmpText))
            HOKU.Error($"Could not set TMP text because it was changed |{originalText}| vs |{finalText}| or shouldDrawLetters {timeBetweenChars}",
                HOKU.Topic.NONE);
    }

    public static string TransformOriginalTextToFinalText(string? originalText, Label textUI_) =>
        ReplaceIconCharacters(ReplaceSpecialCharacters((originalText ?? "").TrimEnd(Blanks)), textUI_);

    public static string ReplaceSpecialCharacters(string text)
    {
        text = text.Replace("\r", "").Replace('\u3000', ' ').Replace('\uFFE5', '\u00A5').Replace("__", HeldTogether);
        return text.Length == 0 ? " " : text;
    }

    /// <summary>Makes room for the pictures, and remembers where they belong.</summary>
    public static string ReplaceIconCharacters(string text, Label textUI_)
    {
        text = MakeRoom(text, out var head);
        if (textUI_.GetComponent<InlinePicText>() is { } pictures)
            pictures.listHead = head;
        return text;
    }

    /// <param name="showsUnclosed">Brackets that nothing closes stay readable; otherwise the text ends there.</param>
    internal static string MakeRoom(string text, out IconCalcInfo? head, bool showsUnclosed = false)
    {
        head = null;
        IconCalcInfo? last = null;
        for (int start; (start = text.IndexOf("[[", StringComparison.Ordinal)) >= 0;)
        {
            var end = text.IndexOf("]]", start + 2, StringComparison.Ordinal);
            if (end < 0)
            {
                text = text[..start] + (showsUnclosed ? "#[" + text[(start + 2)..] : "  ");
                continue;
            }
            var icon = IconChart.Inst.Lookup(text[(start + 2)..end]);
            var width = Math.Max(1, icon?.spaceWidth ?? 1);
            text = text[..start] + new string(Room, width) + text[(end + 2)..];
            if (icon == null)
                continue;
            var info = new IconCalcInfo { iconInfo = icon, startCharIndex = start, endCharIndex = start + width };
            info.nextNonSpaceIndex = NextNonSpace(text, info.endCharIndex);
            head ??= info;
            last?.next = info;
            last = info;
        }
        return text;
    }

    public static bool DidTextHaveIcons(string? originalText) => originalText?.Contains("[[", StringComparison.Ordinal) ?? false;

    public static bool ShouldUseTmpText(Label? tmpText) => tmpText.Exists();

    public static bool CanUseTmpText(string? originalText, string finalText, float timeBetweenChars) =>
        !ShouldDrawLettersOverTime(timeBetweenChars) && !DidTextHaveIcons(originalText);

    public static bool ShouldDrawLettersOverTime(float timeBetweenChars) => timeBetweenChars > 0;

    public static void UseEngineText(Label textUI_, Label? tmpText, float timeBetweenChars, string finalText, string? originalText)
    {
        tmpText.OrNull()?.GameObject.SetActive(false);
        textUI_.GameObject.SetActive(true);
        var pictures = textUI_.GetComponent<InlinePicText>();
        pictures?.originText = originalText;
        if (pictures != null)
            StopDrawingLettersOverTime(pictures);
        if (pictures != null && ShouldDrawLettersOverTime(timeBetweenChars))
            DrawLettersOverTime(pictures, textUI_, finalText, timeBetweenChars);
        else
            SetText(textUI_, finalText);
        if (pictures != null)
            DrawText(pictures);
    }

    public static void UseTmpText(Label textUI_, Label tmpText, string finalText)
    {
        SetText(tmpText, finalText);
        tmpText.GameObject.SetActive(true);
        textUI_.GameObject.SetActive(false);
    }

    public static void SetText(Label textUI_, string? btext) => textUI_.Text = btext ?? "";

    public static void DrawText(InlinePicText ipText)
    {
        if (ipText.IsActiveAndEnabled)
            ipText.StartDrawing();
    }

    protected override void OnEnabled() => StartDrawing();

    private void StartDrawing() => UpdateMgr.Inst.StartSequence(GameObject, Draw());

    private IEnumerator Draw()
    {
        UpdateMgr.Inst.StartSequence(GameObject, ClearUnusedIcons());
        while (textUI is not { IsActiveAndEnabled: true } || !IsActiveAndEnabled)
            yield return null;
        while (textUI!.Area == default)
            yield return null;
        if (DidTextHaveIcons(textUI.Text))
            DrawLocalizedText(textUI, textUI.Text);
        else
            InsertIcons();
    }

    private static int NextNonSpace(string text, int from)
    {
        for (var i = from; i < text.Length; i++)
            if (text[i] is not (' ' or Room))
                return i;
        return from;
    }

    /// <summary>One picture and the blanks that it covers.</summary>
    public class IconCalcInfo
    {
        public required IconChart.IconInfo iconInfo;
        public int startCharIndex;

        /// <summary>Just behind the last blank.</summary>
        public int endCharIndex;
        public int nextNonSpaceIndex;
        public IconCalcInfo? next;
    }

    public record struct IconConfiguration(Vector2 position, Vector2 pivotPoint, Vector2 sizeDelta);
}
