/*
 * Keeps a chest's identifier, tracking text and gifts as synchronised values, and flushes after
 * each change made through the properties. Each gift is JSON text under its position, "0", "1" and
 * so on; the getter rebuilds the list from the entries that are not empty.
 */
using System.Globalization;
using Halcyra.Utils.Json;

/// <summary>The chest that was offered last, to show it again.</summary>
public sealed class ChestNamespace : SyncDataPlayerNamespace
{
    private static ChestNamespace? inst;

    public SyncPrimitiveData<string> chestId = new();
    public SyncPrimitiveData<string> trackingGuid = new();
    public SyncDictData giftConfigs = new();

    public static ChestNamespace Inst => Loaded(ref inst);

    public static bool IsInstNull => inst == null;

    public string? ChestId
    {
        get => chestId.Data;
        set => Set(chestId, value);
    }

    public string? TrackingGuid
    {
        get => trackingGuid.Data;
        set => Set(trackingGuid, value);
    }

    /// <summary>Entries are never taken away, so a shorter list leaves empty ones behind it.</summary>
    public List<RewardShowCfg>? GiftConfigs
    {
        get =>
        [
            .. Enumerable.Range(0, giftConfigs.Count)
                .Select(position => (giftConfigs[Key(position)] as SyncPrimitiveData<string>)?.Data)
                .Where(static text => !string.IsNullOrEmpty(text))
                .Select(static text => JsonText.Read<RewardShowCfg>(text!)!),
        ];
        set
        {
            // Null leaves the stored gifts as they are; an empty list is what blanks them.
            if (value == null)
                return;
            // Covers the old entries as well as the new. Storing one gift over three fills "0" and
            // blanks "1" and "2"; an empty list over no entries still writes a blank "0".
            var count = Math.Max(value.Count, Math.Max(giftConfigs.Count, 1));
            for (var position = 0; position < count; position++)
                giftConfigs[Key(position)] = new SyncPrimitiveData<string>(position < value.Count ? JsonText.Write(value[position]) : "");
            Flush(null);
        }
    }

    private static string Key(int position) => position.ToString(CultureInfo.InvariantCulture);

    private void Set(SyncPrimitiveData<string> member, string? value)
    {
        member.Data = value;
        Flush(null);
    }
}
