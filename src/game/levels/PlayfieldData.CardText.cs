/*
 * Turns a slot into one line of text and back. ReadText takes the leading numbers as the place and
 * hands each further word to Read, which picks the property by the word's first character or by
 * the enum that knows the name. Only what the text names is set; the rest keeps the value that the
 * slot had. ToString writes the same form and leaves out defaults, and LevelRules shows it in its
 * messages.
 */
using System.Globalization;
using static Card;

public partial class PlayfieldData
{
    /// <summary>
    /// Authors write a slot as "x y z", and after it what differs from a plain card that lies straight: "@10" turns it by degrees,
    /// then names of its kind, rank and suit, and "#0" for the place of its totem or crystal setting. Preset stock cards have no place.
    /// </summary>
    public partial struct CardData : IWrittenAsText
    {
        /// <summary>
        /// Takes degrees of the whole turn to radians of half of it: 10 degrees become about
        /// 0.0873.
        /// </summary>
        private const float HalfDegree = MathF.PI / 360;

        void IWrittenAsText.ReadText(ContentNode node, Binder binder)
        {
            var words = node.Text!.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            var numbers = words.TakeWhile(static word => char.IsAsciiDigit(word[^1]) && (char.IsAsciiDigit(word[0]) || word[0] is '-' or '.')).ToArray();
            // Four leading numbers are refused just as one or two are.
            if (numbers.Length is not (0 or 3))
                throw node.Error($"'{node.Text}' needs x, y and z");
            try
            {
                if (numbers.Length == 3)
                    cardPos = new Vector3(Number(numbers[0]), Number(numbers[1]), Number(numbers[2]));
                foreach (var word in words.AsSpan(numbers.Length))
                    Read(word);
            }
            catch (Exception e) when (e is FormatException or OverflowException or InvalidOperationException)
            {
                // Bad numbers, unknown names, places out of range and a wrong index all end here,
                // so that the author sees the slot's text with the reason.
                throw node.Error($"'{node.Text}': {e.Message}", e);
            }
        }

        public override readonly string ToString()
        {
            var words = new List<string>();
            // A joker at 0 0 0 still gets its place written, as a plain card there would otherwise
            // become empty text.
            if (x != 0 || y != 0 || z != 0 || cardFaceValue == FaceValue.Joker)
                words.Add(string.Create(CultureInfo.InvariantCulture, $"{cardPos.x:0.####} {cardPos.y:0.####} {cardPos.z:0.####}"));
            // One stored step is about 0.0143 degrees, so two decimals are fine enough to read
            // back the same stored value.
            if (compressedHalfAngle != 0)
                words.Add(string.Create(CultureInfo.InvariantCulture, $"@{halfAngle / HalfDegree:0.##}"));
            if (cardType != CardType.Normal)
                words.Add(cardType.ToString());
            if (cardFaceValue != FaceValue.Joker)
                words.Add(cardFaceValue.ToString());
            if (cardSuit != Suit.None)
                words.Add(cardSuit.ToString());
            if (auxiliaryDataIndex != NoAuxiliaryData)
                words.Add($"#{auxiliaryDataIndex}");
            return string.Join(' ', words);
        }

        /// <summary>
        /// Kind is tried before rank and rank before suit, so a name found in two enums goes to the
        /// earlier one. Case matters, and a later word of the same sort replaces an earlier one.
        /// </summary>
        private void Read(string word)
        {
            if (word[0] == '@')
                halfAngle = Number(word[1..]) * HalfDegree;
            else if (word[0] == '#')
                auxiliaryDataIndex = int.Parse(word[1..], CultureInfo.InvariantCulture);
            else if (Enum.TryParse(word, out CardType type))
                cardType = type;
            else if (Enum.TryParse(word, out FaceValue rank))
                cardFaceValue = rank;
            else if (Enum.TryParse(word, out Suit suit))
                cardSuit = suit;
            else
                throw new FormatException($"'{word}' is no kind, rank or suit of a card");
        }

        /// <summary>
        /// The invariant culture keeps the point as decimal sign whatever the machine's language.
        /// </summary>
        private static float Number(string text) => float.Parse(text, NumberStyles.Float, CultureInfo.InvariantCulture);
    }
}
