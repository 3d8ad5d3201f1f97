/*
 * Offers keyed access to the entries of a synchronised collection, whose storage, entry states and
 * merging lie in dict. A write through the indexer or Add changes dict first and then calls
 * TellObserver.
 */
using System.Diagnostics.CodeAnalysis;

/// <summary>Values by key.</summary>
public class SyncDictData : SyncCollectionData
{
    /// <summary>While set, no post waits for a fetch on account of dictionaries.</summary>
    public static bool IgnoreSync { get; set; }

    public List<string> Keys => dict.Keys;

    public override bool NeedSyncBeforePost => !IgnoreSync && dict.NeedSyncBeforePost;

    public SyncBaseData? this[string key]
    {
        get => dict[key];
        set
        {
            dict[key] = value;
            TellObserver();
        }
    }

    public void Add(string key, SyncBaseData data)
    {
        dict.Add(key, data);
        TellObserver();
    }

    public bool Contains(string key) => dict.Contains(key);

    /// <summary>
    /// A key whose entry holds null counts as not found here, though Contains returns true for it.
    /// </summary>
    public bool TryGetValue(string key, [MaybeNullWhen(false)] out SyncBaseData data) => dict.TryGetValue(key, out data) && data != null;
}
