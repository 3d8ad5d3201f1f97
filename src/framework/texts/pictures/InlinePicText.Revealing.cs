/*
 * Shows a text letter by letter by setting it again at each step, with a transparent colour tag in
 * front of what is still to come. The place in revealed travels with the tag and decides which
 * pictures are enabled, here and in AddIcon. The sequence is kept in fillingInCoro, so that
 * StopDrawingLettersOverTime can end it.
 */
using System.Collections;

/// <summary>Letters that come one after the other, and their pictures with them.</summary>
public partial class InlinePicText
{
    private const string Hidden = "<color=#ffffff00>";

    /// <summary>Pictures from this place on come later.</summary>
    private int revealed = int.MaxValue;

    public bool IsFillingIn => fillingInCoro is { IsDone: false };

    public static void DrawLettersOverTime(InlinePicText ipText, Label textUI_, string btext, float timeBetweenChars) =>
        ipText.fillingInCoro = UpdateMgr.Inst.StartSequence(ipText.GameObject, ipText.FillIn(textUI_, btext, timeBetweenChars));

    public static void StopDrawingLettersOverTime(InlinePicText ipText)
    {
        ipText.fillingInCoro?.StopIncludingAllWaitHandles();
        ipText.fillingInCoro = null;
        // Otherwise pictures drawn afterwards would stay hidden from the place where the filling
        // stopped.
        ipText.revealed = int.MaxValue;
    }

    /// <summary>The rest of the text is there from the start, unseen, so that no word jumps to the next line while it grows.</summary>
    private IEnumerator FillIn(Label text, string btext, float timeBetweenChars)
    {
        if (btext.Length < 2)
        {
            SetText(text, btext);
            yield break;
        }
        var wasRich = text.IsRich;
        text.IsRich = true;
        var shrinking = text.GetComponent<AutoShrinkText>();
        Image[]? images = null;
        var offset = 0;
        for (var i = 0; i < btext.Length; i++)
        {
            if (btext[i] == '[')
            {
                // Bracketed parts come out whole: for "[ab]c" the index goes from 0 to 3 and the
                // loop continues at c.
                i = EndOfBrackets(btext, i);
                continue;
            }
            var isFirst = offset == 0 && images == null;
            shrinking?.disableAutoFitting += isFirst ? 0 : 1;
            SetText(text, btext[..i] + Hidden + btext[i..] + "</color>");
            shrinking?.disableAutoFitting -= isFirst ? 0 : 1;
            if (isFirst)
            {
                // The tag adds its 17 characters only once and merely wanders afterwards. A
                // picture at 5 is kept as 22, and revealed, 17 + i, passes it when i is 6.
                OffsetIconIndices(Hidden.Length, i);
                offset += Hidden.Length;
            }
            revealed = offset + i;
            HideIconsAfterIndex_ElseShowThem(revealed, isFirst ? [] : images ??= ChildImages());
            yield return timeBetweenChars;
        }
        text.IsRich = wasRich;
        // The last step still hid the final letter; now the tag goes, and the shift of the indices
        // with it.
        OffsetIconIndices(-offset);
        SetText(text, btext);
        revealed = int.MaxValue;
        HideIconsAfterIndex_ElseShowThem(revealed, images ?? []);
        fillingInCoro = null;
    }

    private static int EndOfBrackets(string text, int start)
    {
        var depth = 0;
        for (var i = start; i < text.Length; i++)
        {
            depth += text[i] == '[' ? 1 : text[i] == ']' ? -1 : 0;
            if (depth == 0)
                return i;
        }
        return text.Length;
    }
}
