using System.Runtime.CompilerServices;

/// <summary>Values in the order in which they were added; their keys are made up.</summary>
public class SyncListData : SyncCollectionData
{
    /// <summary>While set, no post waits for a fetch on account of lists.</summary>
    public static bool IgnoreSync { get; set; }

    public override bool NeedSyncBeforePost => !IgnoreSync && dict.NeedSyncBeforePost;

    public void Add(SyncBaseData data)
    {
        dict.Add($"{Guid.NewGuid()}_{RuntimeHelpers.GetHashCode(data)}", data);
        TellObserver();
    }

    public Iterator GetIterator() => new(dict);

    /// <summary>Walks the entries that there were when it was made.</summary>
    public sealed class Iterator(SyncInternalDict dictData)
    {
        private readonly List<string> keys = dictData.Keys;
        private int index;

        public SyncBaseData? Data
        {
            get => this[index];
            set => this[index] = value;
        }

        public SyncBaseData? this[int i]
        {
            get => i >= 0 && i < keys.Count ? dictData[keys[i]] : null;
            set
            {
                if (i >= 0 && i < keys.Count)
                    dictData[keys[i]] = value;
                else
                    HOKU.Error("Attempting to set out-of-range List Local Data", HOKU.Topic.LIVEOPS);
            }
        }

        public Iterator Next()
        {
            index++;
            return this;
        }
    }
}
