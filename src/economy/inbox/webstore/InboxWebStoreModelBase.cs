/*
 * Holds a message from outside the game and reads its details out of the JSON text in data. The
 * text is parsed anew on each call, so a change to data takes effect at once, and nothing parsed
 * is kept. Readers go through Read, which hands the parsed object to a small function, or logs and
 * returns a fallback if the text is not a JSON object. ReadRewards builds on it for both the plain
 * and the extra rewards.
 */
using System.Globalization;
using Halcyra.Utils.Json;

/// <summary>Something that the player got outside the game. Its data names the rewards and who pays them out.</summary>
public class InboxWebStoreModelBase
{
    private const string Name = nameof(InboxWebStoreModelBase);
    private const string Prefix = "rw_";

    public string msgId = "";
    public string data = "";
    public bool rewarded;

    /// <summary>The picture of its kind.</summary>
    public string url = "";

    public virtual string? GetImageUrl() => url;

    /// <summary>
    /// An id is looked up as it stands and then with the prefix: "gem" is tried first, then
    /// "rw_gem".
    /// </summary>
    public List<IRewardItem> Rewards() => ReadRewards("rewards", static id => RewardCfgDB.Inst.GetSingleReward(id) ?? RewardCfgDB.Inst.GetSingleReward(Prefix + id),
        static () => HOKU.Error($"{Name}.Rewards unable to parse rewards from inbox data json", HOKU.Topic.IAP));

    /// <summary>The game pays; else the server does when the message is claimed.</summary>
    public bool ShouldRewardOnClient() => Read("ShouldRewardOnClient", false, static values => values.GetValueOrDefault("rewardOnClient") is true);

    /// <summary>
    /// A missing key or a null gives an empty string, as does unreadable data; numbers are written
    /// in the invariant culture.
    /// </summary>
    public string ValueFromJSONSringByKey(string key) =>
        Read("ValueFromDataKey", "", values => Convert.ToString(values.GetValueOrDefault(key), CultureInfo.InvariantCulture) ?? "");

    protected List<IRewardItem> ReadRewards(string key, Func<string, IRewardItem?> find, Action complain) => Read("Rewards", [], values =>
    {
        var rewards = new List<IRewardItem>();
        if (values.GetValueOrDefault(key) is not Dictionary<string, object?> listed)
        {
            complain();
            return rewards;
        }
        foreach (var (id, amount) in listed)
        {
            // An entry with an amount of zero or less, or with an unknown id, is logged and left
            // out, while the others are kept.
            if (LetterAmount.Of(amount) is var number and > 0 && find(id) is { } reward)
            {
                reward.ChangeAmount(number);
                rewards.Add(reward);
            }
            else
                HOKU.Error($"{Name}.Rewards unable to find reward item", HOKU.Topic.IAP, id, Convert.ToString(amount, CultureInfo.InvariantCulture));
        }
        return rewards;
    });

    protected T Read<T>(string caller, T otherwise, Func<Dictionary<string, object?>, T> read)
    {
        if (JSONToCollection(data) is { } values)
            return read(values);
        HOKU.Error($"{Name}.{caller}", HOKU.Topic.IAP);
        return otherwise;
    }

    private static Dictionary<string, object?>? JSONToCollection(string text)
    {
        if (JsonText.TryParse(text, out var value) && value is Dictionary<string, object?> values)
            return values;
        HOKU.Error($"{Name}.JSONToCollection exception, probably malformed json", HOKU.Topic.IAP, text);
        return null;
    }
}

/// <summary>A purchase that brings something on top.</summary>
public abstract class InboxWebStoreExtraRewardsModel : InboxWebStoreModelBase
{
    /// <summary>
    /// Here ids are looked up without the prefix, and a missing list is only a warning.
    /// </summary>
    public List<IRewardItem> ExtraRewards() => ReadRewards("extraRewards", RewardCfgDB.Inst.GetSingleReward,
        static () => HOKU.Warn("InboxWebStoreModelBase.Rewards unable to parse rewards from inbox data json", HOKU.Topic.IAP));
}
