using System.Collections;
using Halcyra.Utils.Json;

/// <summary>
/// What the game itself pays once the server has given it, and pays once. Whatever is asked for has a number, and keeps it until the answer comes;
/// the server gives it to that number alone, as often as it asks. Letters and rewards that the server lists no more come back to the inbox until then.
/// </summary>
public class ClaimBook : IStorableRootWithPriority
{
    private const int MostPaid = 200;

    private static ClaimBook? inst;

    /// <summary>Letters that are being thrown away, by id, as the server wrote them.</summary>
    public Dictionary<string, string> open = [];

    /// <summary>Rewards that are being taken, by guid, as the server wrote them.</summary>
    public Dictionary<string, string> rewards = [];

    /// <summary>The numbers of all that is asked for.</summary>
    public Dictionary<string, string> requests = [];

    /// <summary>The oldest first.</summary>
    public string[] paid = [];

    static ClaimBook() => FrameSystems.AddReset(static () => inst = null);

    public static ClaimBook Inst
    {
        get
        {
            GamePrefs.Inst.Load(ref inst);
            return inst!;
        }
    }

    /// <summary>The name is from the time when it knew letters alone.</summary>
    public void GetInfo(out string KEY) => KEY = "InboxLetterBook";

    public void GetPriorityInfo(out float secondsBetweenFlushes) => secondsBetweenFlushes = CommonSecondsBetweenFlushesValues.ExtremelyImportant;

    public IStorable Clone() => new ClaimBook { open = new(open), rewards = new(rewards), requests = new(requests), paid = [.. paid] };

    public bool HasPaid(string? msgId) => Array.IndexOf(paid, msgId) >= 0;

    /// <summary>Empty for a letter that pays nothing.</summary>
    public string RequestFor(string msgId) => requests.GetValueOrDefault(msgId, "");

    public void Open(InboxMessageModel letter)
    {
        if (letter.msgId != null)
            open[letter.msgId] = JsonText.Write(letter);
    }

    public void Open(RewardTimelockModel reward)
    {
        if (reward.timelockGuid != null)
            rewards[reward.timelockGuid] = JsonText.Write(reward);
    }

    /// <summary>The request leaves once the disk knows its number: after a kill nobody could ask again otherwise.</summary>
    /// <param name="what">The id of a letter or a reward, or a name that names the player, too.</param>
    public void Ask(string what, Action<string> request)
    {
        requests.TryAdd(what, Guid.NewGuid().ToString("N"));
        Save();
        UpdateMgr.Inst.StartSequence(DoAsk(requests[what], request));
    }

    /// <summary>The server may have given it without anybody hearing so.</summary>
    public bool IsUnanswered(string what) => requests.ContainsKey(what);

    /// <summary>
    /// The server has answered. True the first time: whoever asks twice hears yes twice. Pay in the same frame: what changes together reaches the
    /// disk together.
    /// </summary>
    public bool Close(string? id)
    {
        if (id == null || !Forget(id))
            return false;
        Save();
        return true;
    }

    /// <summary>The same for a letter, whose end may be heard of in another way.</summary>
    public bool TryPay(string? msgId)
    {
        if (string.IsNullOrEmpty(msgId) || HasPaid(msgId))
            return false;
        Forget(msgId);
        paid = [.. paid.TakeLast(MostPaid - 1), msgId];
        Save();
        return true;
    }

    /// <summary>
    /// What the server lists, with the letters whose end nobody heard of. A list may be older than the last question, so it says nothing about that.
    /// </summary>
    public InboxMessageModel[] Complete(InboxMessageModel[] listed) =>
        [.. listed.UnionBy(Read<InboxMessageModel>(open).Where(static letter => letter.userId == PlayerData.GetPlayerData().userId), static letter => letter.msgId)];

    public RewardTimelockModel[] Complete(RewardTimelockModel[] listed) =>
        [.. listed.UnionBy(Read<RewardTimelockModel>(rewards).Where(static reward => reward.userId == PlayerData.GetPlayerData().userId), static reward => reward.timelockGuid)];

    private static IEnumerable<T> Read<T>(Dictionary<string, string> texts) where T : class => texts.Values.Select(static text => JsonText.Read<T>(text)).OfType<T>();

    private IEnumerator DoAsk(string number, Action<string> request)
    {
        yield return GamePrefs.Inst.WaitUntilWritten([this]);
        request(number);
    }

    private bool Forget(string id) => requests.Remove(id) | open.Remove(id) | rewards.Remove(id);

    private void Save() => GamePrefs.Inst.Save(this, true);
}
