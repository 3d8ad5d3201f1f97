/*
 * Edits the text of a field through its caret and selection. OnSelectedStep turns the keys of a
 * step into edits and caret moves; the edits build a new string and pass it to Replace, which sets
 * the caret, assigns Text and calls UpdateLabel. UpdateLabel also refills the list of letter
 * places, and the methods that lead from an index to a point or back read that list, so they
 * answer for the text last given to the label.
 */
namespace Engine;

public partial class InputField
{
    private const string MailSigns = "!#$%&'*+-/=?^_`{|}~.";

    private readonly List<LetterPlace> places = [];
    /// <summary>
    /// Caret and anchor are indexes between the characters of Text, from 0 to its length. Equal,
    /// they select nothing; the anchor may lie on either side.
    /// </summary>
    private int caret;
    private int anchor;
    private TextCaret? mark;
    /// <summary>
    /// The label's x before any scrolling, remembered once; shifts are measured from it.
    /// </summary>
    private float? homeX;

    /// <summary>
    /// Setting it drops the selection, so to select a range set this first and SelectionAnchor
    /// after it.
    /// </summary>
    public int CaretPosition
    {
        get => caret;
        set
        {
            caret = anchor = Math.Clamp(value, 0, Text.Length);
            UpdateLabel();
        }
    }

    /// <summary>The other end of the selection.</summary>
    public int SelectionAnchor
    {
        get => anchor;
        set
        {
            anchor = Math.Clamp(value, 0, Text.Length);
            UpdateLabel();
        }
    }

    protected static string Clipboard
    {
        get => Host.Current?.Window.Clipboard ?? "";
        set => Host.Current!.Window.Clipboard = value;
    }

    /// <summary>What nobody may read off the glass can't be copied either.</summary>
    protected bool HidesLetters => ContentType is ContentType.Password or ContentType.Pin;

    private int From => Math.Min(caret, anchor);

    private int To => Math.Max(caret, anchor);

    public void SelectAll()
    {
        (anchor, caret) = (0, Text.Length);
        UpdateLabel();
    }

    /// <summary>Types a text at the caret, as far as content type and limits let it in.</summary>
    public void Append(string typed)
    {
        if (ReadOnly)
            return;
        // The selection goes first, so its room counts as free. Each character is then checked
        // against the text built so far: ".5.2" typed behind "1" in a Decimal field gives "1.52",
        // as the second point is refused. A refused character is skipped, but one that makes a
        // line too many ends the typing.
        var rest = Text.Remove(From, To - From);
        var at = From;
        foreach (var character in typed)
            if ((CharacterLimit <= 0 || rest.Length + (char.IsHighSurrogate(character) ? 1 : 0) < CharacterLimit) && Validate(rest, at, character) is not '\0' and var valid)
            {
                var longer = rest.Insert(at, valid.ToString());
                if (LineLimit > 0 && LineMode != LineMode.Single && CountLines(longer) > LineLimit)
                    break;
                rest = longer;
                at++;
            }
        Replace(rest, at);
    }

    public virtual void OnSelectedStep(InterfaceEvent data)
    {
        if (!IsFocused)
            return;
        data.IsUsed = true;
        if (Took(Key.Escape))
        {
            Deactivate(EditEnd.Escape);
            return;
        }
        // Enter ends editing unless the field takes several lines, where it types a break.
        if (Took(Key.Enter))
        {
            if (LineMode != LineMode.Multiple)
            {
                Deactivate(EditEnd.Enter);
                return;
            }
            Append("\n");
        }
        // While control is held, typed characters are not inserted.
        if (Input.KeyHeld(Key.Control))
            RunShortcut();
        else if (Input.Typed.Length > 0)
            Append(Input.Typed);
        Erase();
        MoveCaret();
    }

    protected string GetSelectedString() => HidesLetters ? "" : Text[From..To];

    /// <summary>Takes the selected text away.</summary>
    protected void Delete()
    {
        if (!ReadOnly && From != To)
            Replace(Text.Remove(From, To - From), From);
    }

    /// <summary>Tells the listeners and shows the text anew.</summary>
    protected void SendOnValueChangedAndUpdateLabel()
    {
        UpdateLabel();
        ValueChanged?.Invoke(Text);
    }

    protected void UpdateLabel()
    {
        if (!TextLabel.Exists() || !WasCreated)
            return;
        TextLabel.IsRich = false;
        TextLabel.Wraps = LineMode != LineMode.Single;
        // One dot for each character keeps the label's source indexes equal to those of Text.
        TextLabel.Text = (HidesLetters ? new string(Dot, Text.Length) : Text) + End;
        if (Placeholder.Exists())
            Placeholder.Enabled = Text.Length == 0;
        if (IsFocused && !mark.Exists())
            mark = TextCaret.Create(this, TextLabel);
        // The order matters: KeepCaretInView reads the new places and may move the label, and only
        // then is the caret mark shown.
        places.Clear();
        TextLabel.GetLetters(places);
        KeepCaretInView();
        mark.OrNull()?.Show();
    }

    /// <summary>Where the caret stands before a character: x and baseline in the label's space.</summary>
    internal LetterPlace PlaceOf(int index)
    {
        // An index without a letter of its own gets the next letter's place; one beyond them all
        // gets the last.
        foreach (var place in places)
            if (place.SourceIndex >= index)
                return place;
        return places.Count > 0 ? places[^1] : default;
    }

    internal (int From, int To, int Caret) Selection => (From, To, caret);

    private static bool Took(Key key)
    {
        if (!Input.KeyDown(key))
            return false;
        Input.Use(key);
        return true;
    }

    private void Replace(string text, int newCaret)
    {
        // The caret first, for listeners that ask for it.
        caret = anchor = newCaret;
        // Compared before Text changes. Text may keep less than it was given, so the caret is held
        // within what is there.
        var isLonger = text.Length > Text.Length;
        Text = text;
        if (isLonger)
            caret = anchor = Math.Min(newCaret, Text.Length);
        UpdateLabel();
    }

    private void RunShortcut()
    {
        if (Took(Key.A))
            SelectAll();
        // Worked out after SelectAll, so it sees the new selection. Below, the key is taken even
        // when nothing may be copied.
        var canCopy = From != To && !HidesLetters;
        if (Took(Key.C) && canCopy)
            Clipboard = GetSelectedString();
        if (Took(Key.X) && canCopy)
        {
            Clipboard = GetSelectedString();
            Delete();
        }
        if (Took(Key.V))
            Append(Clipboard);
    }

    private void Erase()
    {
        var (back, forth) = (Took(Key.Backspace), Took(Key.Delete));
        if (!back && !forth)
            return;
        // Without a selection, one step is selected and then deleted: in "abc" with the caret at
        // 2, Backspace selects 1 to 2 and leaves "ac".
        if (From == To)
            anchor = back ? Step(caret, -1) : Step(caret, 1);
        Delete();
    }

    private void MoveCaret()
    {
        var collapses = From != To && !Input.KeyHeld(Key.Shift);
        // Stays -1 while no key moves the caret; of several keys in one step, the last one checked
        // wins.
        var target = -1;
        if (Took(Key.Left))
            target = collapses ? From : Step(caret, -1);
        if (Took(Key.Right))
            target = collapses ? To : Step(caret, 1);
        if (Took(Key.Up))
            target = IndexOnLine(-1);
        if (Took(Key.Down))
            target = IndexOnLine(1);
        // Home and End go by the breaks in Text, Up and Down by the label's lines. In "ab\ncd"
        // with the caret at 4, the break at 2 leads to 3. Caret 0 is apart because a search can't
        // start at -1.
        if (Took(Key.Home))
            target = caret == 0 ? 0 : Text.LastIndexOf('\n', caret - 1) + 1;
        if (Took(Key.End))
            target = Text.IndexOf('\n', caret) is >= 0 and var end ? end : Text.Length;
        if (target < 0)
            return;
        caret = target;
        if (!Input.KeyHeld(Key.Shift))
            anchor = caret;
        UpdateLabel();
    }

    /// <summary>
    /// The next place to either side; with the control key, beyond the next word. Pairs of characters that make one letter stay together.
    /// </summary>
    private int Step(int from, int way)
    {
        // A place is skipped inside a surrogate pair and, with control, unless a word begins
        // there: from 0 in "one two" the step ends at 4. Both ends of the text count as places, so
        // the loop stops.
        bool IsInner(int at) => at > 0 && at < Text.Length && (char.IsSurrogatePair(Text[at - 1], Text[at])
            || Input.KeyHeld(Key.Control) && !(char.IsWhiteSpace(Text[at - 1]) && !char.IsWhiteSpace(Text[at])));
        var at = Math.Clamp(from + way, 0, Text.Length);
        while (IsInner(at))
            at += way;
        return at;
    }

    private int IndexOnLine(int lines)
    {
        var here = PlaceOf(caret);
        var line = here.Line + lines;
        // Above the first line leads to the start of the text, below the last to its end.
        if (line < 0)
            return 0;
        return places.Exists(place => place.Line == line) ? IndexAt(here.X, line) : Text.Length;
    }

    private int IndexAt(PointerEvent data)
    {
        if (!TextLabel.Exists() || places.Count == 0
            || !ScreenSpace.TryGetLocalPoint(TextLabel.Transform, data.Position, data.PressCamera, out var point))
            return Text.Length;
        var line = 0;
        // A point more than a quarter of the letter size below a baseline belongs to a later line:
        // with baseline 100 and size 20, that is below 95.
        foreach (var place in places)
            if (point.y < place.Baseline - place.Size * 0.25f)
                line = place.Line + 1;
        return IndexAt(point.x, Math.Min(line, places[^1].Line));
    }

    private int IndexAt(float x, int line)
    {
        // Takes the first letter whose middle lies right of x. With letters 10 wide from 0, x = 14
        // gives the second and 16 the third. Right of them all, the line's last letter stays.
        var index = Text.Length;
        foreach (var place in places)
            if (place.Line == line)
            {
                index = place.SourceIndex;
                if (x < place.X + place.Width / 2)
                    break;
            }
        // The label's text has End behind it, so a source index may lie beyond Text.
        return Math.Min(index, Text.Length);
    }

    private void SelectWord()
    {
        // Both ends run outward to white space: caret 5 in "one two" selects 4 to 7. The label is
        // not updated here.
        anchor = caret;
        while (anchor > 0 && !char.IsWhiteSpace(Text[anchor - 1]))
            anchor--;
        while (caret < Text.Length && !char.IsWhiteSpace(Text[caret]))
            caret++;
    }

    /// <summary>A line longer than the field is moved so that the caret shows.</summary>
    private void KeepCaretInView()
    {
        if (LineMode != LineMode.Single || TextLabel!.RectTransform is not { Parent: RectTransform } rect || places.Count == 0)
            return;
        var home = homeX ??= rect.AnchoredPosition.x;
        var area = TextLabel.Area;
        var x = PlaceOf(caret).X;
        var shift = rect.AnchoredPosition.x - home;
        // Moves only as far as needed: with the right edge at 100 and the caret at 130 the shift
        // becomes -30, and it stays while the caret remains visible. Without focus, or when the
        // text fits, the label goes home.
        if (!IsFocused || places[^1].X - places[0].X <= area.width)
            shift = 0;
        else if (x + shift > area.xMax)
            shift = area.xMax - x;
        else if (x + shift < area.xMin)
            shift = area.xMin - x;
        rect.AnchoredPosition = new Vector2(home + shift, rect.AnchoredPosition.y);
    }

    /// <summary>
    /// The label counts wrapped lines too; without one, only breaks count.
    /// </summary>
    private int CountLines(string text) =>
        TextLabel.Exists() ? TextLabel.CountLines(text, TextLabel.Area.width) : text.AsSpan().Count('\n') + 1;

    private string Cut(string text)
    {
        // Before measuring, since "\r\n" shrinks to one space.
        if (LineMode == LineMode.Single)
            text = text.ReplaceLineEndings(" ");
        if (CharacterLimit <= 0 || text.Length <= CharacterLimit)
            return text;
        // A letter of two halves fits whole or not at all.
        return text[..(char.IsSurrogatePair(text, CharacterLimit - 1) ? CharacterLimit - 1 : CharacterLimit)];
    }

    private char Validate(string text, int at, char character)
    {
        // '\0' means refused. Of the control characters only a line break passes, and only in a
        // field of several lines.
        if (character < ' ' && (character != '\n' || LineMode != LineMode.Multiple))
            return '\0';
        // The second half of a pair needs its first half directly before it, which Append leaves
        // out when the limit has no room for both.
        if (char.IsLowSurrogate(character) && (at == 0 || !char.IsHighSurrogate(text[at - 1])))
            return '\0';
        var isSign = character == '-' && at == 0 && !text.StartsWith('-');
        // In a Name, a space, hyphen or apostrophe may neither come first nor follow itself.
        var isRight = ContentType switch
        {
            ContentType.Integer => char.IsAsciiDigit(character) || isSign,
            ContentType.Decimal => char.IsAsciiDigit(character) || isSign || character == '.' && !text.Contains('.'),
            ContentType.Pin => char.IsAsciiDigit(character),
            ContentType.Alphanumeric => char.IsAsciiLetterOrDigit(character),
            ContentType.Name => char.IsLetter(character) || at > 0 && character is ' ' or '-' or '\'' && text[at - 1] != character,
            ContentType.Email => char.IsAsciiLetterOrDigit(character) || MailSigns.Contains(character)
                || character == '@' && !text.Contains('@'),
            _ => true,
        };
        // Validation sees only what the content type lets in, and may exchange the character or
        // refuse it with '\0'.
        return isRight ? Validation?.Invoke(text, at, character) ?? character : '\0';
    }
}
