/*
 * Looks a text up by its hash code, then walks a chain of weak references until one holds an equal
 * text, and adds the new text at the end if none does.
 */
namespace Halcyra.Utils;

/// <summary>Hands out one shared instance for equal texts, without keeping alive what nobody else uses.</summary>
public sealed class StringInternPool
{
    /// <summary>
    /// Keyed by hash code alone. Different texts can share one, so each entry is a chain and not a
    /// single text.
    /// </summary>
    private readonly Dictionary<int, WeakRefOrRefs> dict = [];

    public string? Intern(string? s)
    {
        if (s == null)
            return null;
        var hash = s.GetHashCode();
        if (!dict.TryGetValue(hash, out var chain))
            dict.Add(hash, chain = new WeakRefOrRefs());
        return chain.GetOrAdd(s);
    }

    private sealed class WeakRefOrRefs
    {
        private WeakReference<string>? stringReference;
        private WeakRefOrRefs? next;

        public string GetOrAdd(string s)
        {
            // Moves to the next node, or appends an empty one, which the following round fills.
            for (var node = this; ; node = node.next ??= new WeakRefOrRefs())
            {
                if (node.stringReference == null)
                {
                    node.stringReference = new WeakReference<string>(s);
                    return s;
                }
                // TryGetTarget yields a strong reference, so the text can't be collected between
                // the comparison and the return.
                if (node.stringReference.TryGetTarget(out var pooled) && pooled == s)
                    return pooled;
            }
        }
    }
}
