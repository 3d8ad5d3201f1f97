using Halcyra.Utils.Json;

/// <summary>
/// What the device itself pays out of letters and time-locked rewards, and pays once. A letter is noted before it is thrown away: if the answer is lost, or the
/// program ends, it comes back to the inbox although the server no longer has it. One that has paid is never paid again.
/// </summary>
public class InboxLetterBook : IStorableRootWithPriority
{
    private const int MostPaid = 200;

    private static InboxLetterBook? inst;

    /// <summary>Letters that are being thrown away, by id, as the server wrote them.</summary>
    public Dictionary<string, string> open = [];

    /// <summary>Time-locked rewards that are being opened, by their guids.</summary>
    public Dictionary<string, string> locks = [];

    /// <summary>The numbers under which all these are asked for.</summary>
    public Dictionary<string, string> requests = [];

    /// <summary>The oldest first.</summary>
    public string[] paid = [];

    static InboxLetterBook() => FrameSystems.AddReset(static () => inst = null);

    public static InboxLetterBook Inst
    {
        get
        {
            GamePrefs.Inst.Load(ref inst);
            return inst!;
        }
    }

    public void GetInfo(out string KEY) => KEY = nameof(InboxLetterBook);

    public void GetPriorityInfo(out float secondsBetweenFlushes) => secondsBetweenFlushes = CommonSecondsBetweenFlushesValues.ExtremelyImportant;

    public IStorable Clone() => new InboxLetterBook { open = new(open), locks = new(locks), requests = new(requests), paid = [.. paid] };

    public bool HasPaid(string? msgId) => Array.IndexOf(paid, msgId) >= 0;

    /// <summary>Empty for what pays nothing.</summary>
    public string RequestFor(string msgId) => requests.GetValueOrDefault(msgId, "");

    public void Open(InboxMessageModel letter) => Note(open, letter.msgId, letter);

    public void Open(RewardTimelockModel reward) => Note(locks, reward.timelockGuid, reward);

    /// <summary>The server has refused: it keeps the letter.</summary>
    public void Close(string? msgId)
    {
        if (msgId != null && Forget(msgId))
            Save();
    }

    /// <summary>True the first time. Pay in the same frame: what changes together reaches the disk together.</summary>
    public bool TryPay(string? msgId)
    {
        if (string.IsNullOrEmpty(msgId) || HasPaid(msgId))
            return false;
        Forget(msgId);
        paid = [.. paid.TakeLast(MostPaid - 1), msgId];
        Save();
        return true;
    }

    /// <summary>What the server lists, with the letters whose end nobody heard of.</summary>
    public InboxMessageModel[] Complete(InboxMessageModel[] listed) => Complete(open, listed, static letter => (letter.msgId, letter.userId));

    public RewardTimelockModel[] Complete(RewardTimelockModel[] listed) => Complete(locks, listed, static reward => (reward.timelockGuid, reward.userId));

    private void Note(Dictionary<string, string> notes, string? id, object what)
    {
        if (id == null)
            return;
        notes[id] = JsonText.Write(what);
        requests.TryAdd(id, Guid.NewGuid().ToString("N"));
        Save();
    }

    private T[] Complete<T>(Dictionary<string, string> notes, T[] listed, Func<T, (string? Id, string? Owner)> describe) where T : class
    {
        foreach (var known in listed)
            Close(describe(known).Id);
        var player = PlayerData.GetPlayerData().userId;
        return [.. notes.Values.Select(static text => JsonText.Read<T>(text)).OfType<T>().Where(one => describe(one).Owner == player), .. listed];
    }

    private bool Forget(string id) => requests.Remove(id) | open.Remove(id) | locks.Remove(id);

    private void Save() => GamePrefs.Inst.Save(this, true);
}
