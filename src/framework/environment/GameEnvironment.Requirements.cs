public partial class GameEnvironment
{
    /// <summary>
    /// How requirements are read: "&amp;", ";", "," and a blank mean and, "|" means or and binds less, "!" negates one key, parentheses
    /// group. A part that is a present key as a whole, blanks included, holds.
    /// </summary>
    public sealed partial class Environment
    {
        private static readonly char[] andSeparators = ['&', ';', ',', ' '];
        private static readonly char[] orSeparators = ['|'];
        private static readonly char[] disallowedInToken = ['&', '|'];

        /// <summary>Tests a single key, with "!" in front for its absence.</summary>
        public bool CheckIsInEnvironment(string descriptor)
        {
            if (descriptor.IndexOfAny(disallowedInToken) >= 0)
                return false;
            var negated = descriptor.Length > 1 && descriptor[0] == '!';
            var key = negated ? descriptor[1..] : descriptor;
            var (isKnown, isWaiting) = (false, false);
            foreach (var source in PullSources ?? [])
            {
                var answer = source.Lookup(key);
                if (answer == PullerLookupResult.True)
                    return !negated;
                isKnown |= answer == PullerLookupResult.False || answer == PullerLookupResult.NotFound && source.IsAuthoritativeSource;
                isWaiting |= answer == PullerLookupResult.NotReady;
            }
            if (requirePuller && (PullSources == null || isWaiting && !isKnown))
                return false;
            return lookup.GetValueOrDefault(key) != negated;
        }

        /// <summary>Evaluates a requirement; an empty one holds.</summary>
        public bool CheckAreInEnvironment(string? separatedDescriptors)
        {
            var text = separatedDescriptors?.Trim();
            while (true)
            {
                if (string.IsNullOrEmpty(text) || CheckIsInEnvironment(text))
                    return true;
                if (text[0] != '(' || GetParenEndIndex(text, text.Length, 0) != text.Length - 1)
                    return CheckAnd(text) || TrySplit(text, orSeparators)?.Any(CheckAreInEnvironment) == true;
                text = text[1..^1].Trim();
            }
        }

        public bool CheckAllInEnvironment(string[]? requirements) => requirements?.All(CheckAreInEnvironment) == true;

        public bool CheckAnyInEnvironment(string[]? requirements) => requirements?.Any(CheckAreInEnvironment) == true;

        /// <summary>Splits outside of parentheses, a run of separators as one; null where there is nothing to split.</summary>
        public static string[]? TrySplit(string text, params ReadOnlySpan<char> separators)
        {
            var pieces = new List<string>();
            var start = 0;
            for (var at = 0; at < text.Length; at++)
            {
                if (text[at] == '(')
                    at = GetParenEndIndex(text, text.Length, at);
                else if (separators.Contains(text[at]))
                {
                    pieces.Add(text[start..at]);
                    while (at + 1 < text.Length && separators.Contains(text[at + 1]))
                        at++;
                    start = at + 1;
                }
            }
            return pieces.Count == 0 ? null : [.. pieces, text[start..]];
        }

        /// <summary>Where the parenthesis that opens at <paramref name="start"/> closes, or <paramref name="length"/> if it never does.</summary>
        public static int GetParenEndIndex(string text, int length, int start)
        {
            var depth = 0;
            for (var at = start; at < length; at++)
            {
                depth += text[at] switch { '(' => 1, ')' => -1, _ => 0 };
                if (depth == 0)
                    return at;
            }
            return length;
        }

        /// <summary>Each separator is tried alone first, because a key may contain the others.</summary>
        private bool CheckAnd(string text)
        {
            var splits = 0;
            foreach (var separator in andSeparators)
            {
                if (TrySplit(text, separator) is not { } pieces)
                    continue;
                splits++;
                if (pieces.All(CheckAreInEnvironment))
                    return true;
            }
            return splits > 1 && TrySplit(text, andSeparators)!.All(CheckAreInEnvironment);
        }
    }
}
