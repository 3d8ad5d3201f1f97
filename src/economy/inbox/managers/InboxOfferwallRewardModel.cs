/*
 * Reads the rewards of an offerwall message out of its JSON text. Rewards turns the "rewards"
 * object into reward items, and ValueFromJSONStringByKey returns one top-level value as text; both
 * parse the text anew on each call through JSONToCollection, which logs malformed input and
 * returns null.
 */
using System.Globalization;
using Halcyra.Utils.Json;

/// <summary>Earned on the wall of offers, and paid by the server when it is claimed.</summary>
public class InboxOfferwallRewardModel : IInboxMsgModel
{
    private const string Name = nameof(InboxOfferwallRewardModel);

    public string msgId = "";
    public string data = "";
    public bool rewarded;

    public string GetImageUrl() => "";

    public Type GetUiCtrlType() => typeof(InboxOfferwallRewardUIController);

    /// <summary>
    /// Only builds the list and pays nothing. With {"rewards":{"a":5,"b":0}}, "a" is listed with
    /// amount 5 if the database knows it, while "b" is logged and left out; one bad entry does not
    /// stop the others.
    /// </summary>
    public List<IRewardItem> Rewards()
    {
        var rewards = new List<IRewardItem>();
        if (JSONToCollection(data)?.GetValueOrDefault("rewards") is not Dictionary<string, object?> listed)
        {
            HOKU.Error($"{Name} unable to parse rewards from inbox data json", HOKU.Topic.ADS);
            return rewards;
        }
        foreach (var (id, amount) in listed)
            if (LetterAmount.Of(amount) is var number and > 0 && RewardCfgDB.Inst.GetSingleReward(id) is { } reward)
            {
                reward.ChangeAmount(number);
                rewards.Add(reward);
            }
            else
                HOKU.Error($"{Name} unable to find reward item", HOKU.Topic.ADS, id, Convert.ToString(amount, CultureInfo.InvariantCulture));
        return rewards;
    }

    /// <summary>
    /// A missing key, a null value and unreadable data all give "". Numbers are written the same
    /// way in every locale, 1.5 as "1.5".
    /// </summary>
    public string ValueFromJSONStringByKey(string key) =>
        Convert.ToString(JSONToCollection(data)?.GetValueOrDefault(key), CultureInfo.InvariantCulture) ?? "";

    private static Dictionary<string, object?>? JSONToCollection(string text)
    {
        if (JsonText.TryParse(text, out var value) && value is Dictionary<string, object?> values)
            return values;
        HOKU.Error($"{Name}.JSONToCollection exception, probably malformed json", HOKU.Topic.ADS, text);
        return null;
    }
}
