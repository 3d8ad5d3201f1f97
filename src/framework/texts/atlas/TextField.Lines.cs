/// <summary>Where the lines end.</summary>
public partial class TextField
{
    /// <summary>Beyond this part of the line, a picture goes to the next one.</summary>
    private const float LatePicture = 0.65f;

    /// <summary>After these a line may end without a blank.</summary>
    private const string EndsWord = "!\u3001\u3002\u3092\uFF0C\uFF01\uFF1F";

    public static bool IsAsciiLetter(char c) => char.IsAsciiLetter(c);

    public string[] ComputeLines(string btext) => [.. BreakLines(btext).Select(line => line.Of(btext))];

    private List<Line> BreakLines(string words)
    {
        var lines = new List<Line>();
        for (var start = 0; start < words.Length && (multilineLimit <= 0 || lines.Count < multilineLimit); start = lines[^1].Next)
            lines.Add(NextLine(words, start));
        return lines;
    }

    private Line NextLine(string words, int start)
    {
        var end = start;
        for (var at = start; ;)
        {
            var wordEnd = at;
            while (wordEnd < words.Length && words[wordEnd] is not (' ' or '\n') && (wordEnd == at || !EndsWord.Contains(words[wordEnd - 1])))
                wordEnd++;
            if (width > 0 && (Measure(words, start, wordEnd) > width || IsLatePicture(words, start, at)))
                return at > start ? new Line(start, end, at) : Cut(words, start, wordEnd);
            end = wordEnd;
            if (wordEnd == words.Length || words[wordEnd] == '\n')
                return new Line(start, wordEnd, wordEnd + 1);
            at = words[wordEnd] == ' ' ? wordEnd + 1 : wordEnd;
        }
    }

    private bool IsLatePicture(string words, int start, int at) => specialIconAccomodations && at > start && at + 1 < words.Length
        && words[at] == InlinePicText.Room && words[at + 1] == InlinePicText.Room && Measure(words, start, at) > LatePicture * width;

    /// <summary>A word that is longer than a line: what fits of it, with a hyphen if it is cut among plain letters.</summary>
    private Line Cut(string words, int start, int wordEnd)
    {
        var cut = start + 1;
        for (var used = mFont!.GlyphFor(words[start]).actualWidth; cut < wordEnd; cut++)
            if ((used += mFont.GlyphFor(words[cut]).actualWidth) * mFontScale > width)
                break;
        if (cut >= wordEnd || !IsAsciiLetter(words[cut]))
            return new Line(start, cut, cut);
        var run = cut;
        while (run > start && (IsAsciiLetter(words[run - 1]) || words[run - 1] == InlinePicText.Room))
            run--;
        return run > start ? new Line(start, run, run) : new Line(start, cut, cut, true);
    }

    private float Measure(string words, int start, int end) => mFontScale * ComputeWidthOf(words.AsSpan(start, end - start));

    /// <param name="End">Just behind its last letter.</param>
    /// <param name="Next">Where the next line begins, behind the blank between them.</param>
    private readonly record struct Line(int Start, int End, int Next, bool IsCut = false)
    {
        public string Of(string words) => words[Start..End] + (IsCut ? "-" : "");
    }
}
