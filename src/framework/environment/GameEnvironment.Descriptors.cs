public partial class GameEnvironment
{
    /// <summary>How a descriptor becomes several keys.</summary>
    public sealed partial class Environment
    {
        public static bool IsDigitOrDecimal(char c) => char.IsAsciiDigit(c) || c == '.';

        public static bool IsLetter(char c) => char.IsAsciiLetter(c);

        /// <summary>
        /// The underscore is missing here although SplitsAt cuts at it. So a single letter after it
        /// counts as a word: "a_b1" can be cut to "a_b", but "a-b1" not before its digit.
        /// </summary>
        public static bool IsSeparator(char c) => c is ' ' or '-' or '/' or ',';

        private void AddOrRemove(object? descriptor, bool bothSpaceNormalizations, int minSeparatorSplit, int maxEntries, bool add)
        {
            if (descriptor?.ToString() is not { } text || maxEntries < 1)
                return;
            // The mark turns the order round both ways: adding "!x" removes "x", and removing "!x"
            // adds it.
            if (text.StartsWith('!'))
                (text, add) = (text[1..], !add);
            var prefixes = AddOrRemoveWithPrefixes(text, minSeparatorSplit, maxEntries, add);
            var normalized = text.Replace('-', ' ').Replace('_', ' ').Replace(',', ' ').Replace('/', ' ');
            // The second form gets only the entries that the prefixes left. With "a-b", a first
            // split of 1 and 2 entries, the first pass gives "a" and "a-b", the second only "a b".
            if (bothSpaceNormalizations && normalized != text)
                AddOrRemoveWithPrefixes(normalized, minSeparatorSplit, maxEntries - prefixes, add);
        }

        /// <summary>Returns how many prefixes there were.</summary>
        private int AddOrRemoveWithPrefixes(string text, int minSeparatorSplit, int maxEntries, bool add)
        {
            var (prefixes, split) = (0, 0);
            // One entry is kept for the whole text. Separators that are passed over count as
            // splits too: "com.abc.game" with a first split of 2 skips "com", then gives "com.abc"
            // and the whole.
            for (var at = 0; at < text.Length && prefixes < maxEntries - 1 && split < maxEntries; at++)
            {
                if (!SplitsAt(text, at) || ++split < minSeparatorSplit)
                    continue;
                AddOrRemoveSpecific(text[..at], add);
                prefixes++;
            }
            AddOrRemoveSpecific(text, add);
            return prefixes;
        }

        /// <summary>A number splits after a word ("Pixel6"), but not after a single letter ("SM-G960F", "v1.2").</summary>
        private static bool SplitsAt(string text, int at) => IsDigitOrDecimal(text[at])
            ? at >= 2 && IsLetter(text[at - 1]) && !IsSeparator(text[at - 2])
            : IsSeparator(text[at]) || text[at] == '_';
    }
}
