/*
 * Builds a node tree with a small state machine that Read drives over the text. Each character
 * goes first to ReadAside, which consumes instructions, comments and CDATA; what it declines goes
 * to ReadMarkup, which acts by place. The element being filled is current, and its ancestors wait
 * on the enclosing stack. Helpers move the shared index forward when they consume several
 * characters, and the loop then adds its own step. The document and buffers are not reset, so an
 * instance serves a single reading.
 */
using System.Text;

namespace Vexo.Utils.Xml;

/// <summary>One pass over a text, character by character.</summary>
internal sealed class XmlReading(string content)
{
    private const string CDataStart = "<![CDATA[";
    /// <summary>
    /// Ahead returns this outside the text, so lookahead needs no bounds checks of its own; it must
    /// stay a character that no lookahead compares against.
    /// </summary>
    private const char Beyond = '~';

    private readonly XmlDocumentNode document = new();
    private readonly Stack<XmlNode> enclosing = new();
    private readonly StringBuilder text = new();
    private readonly StringBuilder tagName = new();
    private readonly StringBuilder attributeName = new();
    private readonly StringBuilder attributeValue = new();
    private XmlNode current = null!;
    private int at;
    private Aside aside;
    private Place place;
    private bool inQuotes;

    /// <summary>What is passed over or taken as it is. One may stand inside another.</summary>
    [Flags]
    private enum Aside
    {
        None = 0,
        Instruction = 1,
        Comment = 2,
        CData = 4,
    }

    private enum Place
    {
        Text,
        TagName,
        Tag,
        AttributeName,
        AttributeValue,
    }

    public XmlDocumentNode Read()
    {
        current = document;
        for (at = 0; at < content.Length; at++)
            if (!ReadAside(content[at]))
                ReadMarkup(content[at]);
        return document;
    }

    private char Ahead(int by) => at + by >= 0 && at + by < content.Length ? content[at + by] : Beyond;

    /// <summary>Answers whether the character belongs to an instruction, a comment or a CDATA section.</summary>
    private bool ReadAside(char c)
    {
        // The order of these checks decides what wins: inside an instruction nothing but its end
        // is looked for, so this must come before the tests that could begin something else.
        if (aside.HasFlag(Aside.Instruction))
            return c != '?' || Ahead(1) != '>' || End(Aside.Instruction, 1);
        if (!inQuotes && c == '<' && Ahead(1) == '?')
            return Begin(Aside.Instruction);
        if (aside.HasFlag(Aside.Comment))
            return c != '-' || Ahead(-1) != '-' || Ahead(1) != '>' || End(Aside.Comment, 1);
        if (!inQuotes && c == '<' && Ahead(1) == '!')
        {
            if (at + CDataStart.Length >= content.Length || string.CompareOrdinal(content, at, CDataStart, 0, CDataStart.Length) != 0)
                return Begin(Aside.Comment);
            // The marker has nine characters, so moving eight lands on its last bracket and the
            // loop's own step reaches the first character of the content.
            at += CDataStart.Length - 1;
            return Begin(Aside.CData);
        }
        if (!aside.HasFlag(Aside.CData))
            return false;
        if (c == ']' && Ahead(1) == ']' && Ahead(2) == '>')
            return End(Aside.CData, 2);
        // CDATA shares the buffer with ordinary text, so "a<![CDATA[<b>]]>c" is gathered as
        // "a<b>c".
        text.Append(c);
        return true;
    }

    private bool Begin(Aside kind)
    {
        aside |= kind;
        return true;
    }

    private bool End(Aside kind, int skipped)
    {
        at += skipped;
        aside &= ~kind;
        return true;
    }

    private void ReadMarkup(char c)
    {
        if (place == Place.Text)
        {
            if (c == '<')
                place = Place.TagName;
            else
                text.Append(c);
        }
        else if (place == Place.TagName)
            ReadTagName(c);
        else if (c == '/' && Ahead(1) == '>' && !inQuotes)
        {
            // A last attribute may still be open, as in "<a b />", where b gets an empty value. It
            // must be added before the pop, while current is still its element, and before place
            // is set, because adding sets place back to Tag.
            AddPendingAttribute();
            current = enclosing.Pop();
            place = Place.Text;
            at++;
        }
        else if (c == '>' && !inQuotes)
        {
            AddPendingAttribute();
            place = Place.Text;
        }
        else
            ReadAttribute(c);
    }

    private void ReadTagName(char c)
    {
        if (!char.IsWhiteSpace(c) && c != '>')
        {
            tagName.Append(c);
            return;
        }
        place = char.IsWhiteSpace(c) ? Place.Tag : Place.Text;
        if (tagName.Length == 0)
        {
            tagName.Append(c);
            return;
        }
        // Text belongs to the element that was current before this tag, so it is handed over
        // before current changes. "<a>x<b>y</b>z</a>" gives "xz" to a and "y" to b.
        if (text.Length > 0)
            current.AppendText(text.ToString());
        if (tagName[0] == '/')
            current = enclosing.Pop();
        else
            Open(tagName.ToString());
        text.Clear();
        tagName.Clear();
    }

    private void Open(string name)
    {
        // The parent is pushed so that the closing tag can return to it. A second root makes the
        // document's AddChild throw.
        var node = new XmlNode(current, name, "");
        current.AddChild(node);
        enclosing.Push(current);
        current = node;
    }

    private void ReadAttribute(char c)
    {
        switch (place)
        {
            case Place.AttributeName when c is ' ' or '=':
                place = Place.AttributeValue;
                break;
            case Place.AttributeName:
                attributeName.Append(c);
                break;
            // This case stands before the one that collects quoted characters, so either kind of
            // quote ends the value and neither gets into it.
            case Place.AttributeValue when c is '"' or '\'':
                inQuotes = !inQuotes;
                if (!inQuotes)
                    AddAttribute();
                break;
            case Place.AttributeValue when inQuotes:
                attributeValue.Append(c);
                break;
            case Place.AttributeValue when c == ' ':
                AddAttribute();
                break;
            case Place.Tag when !char.IsWhiteSpace(c):
                attributeValue.Clear();
                attributeName.Append(c);
                place = Place.AttributeName;
                break;
        }
    }

    private void AddPendingAttribute()
    {
        // A name in the buffer means that an attribute was begun and not yet added, since adding
        // clears it.
        if (attributeName.Length > 0)
            AddAttribute();
    }

    private void AddAttribute()
    {
        // The string overload resolves entities, and a repeated name replaces the earlier value.
        current.AddAttribute(attributeName.ToString(), attributeValue.ToString());
        attributeName.Clear();
        attributeValue.Clear();
        place = Place.Tag;
    }
}
