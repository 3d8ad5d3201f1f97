using Halcyra.Utils.Json;

/// <summary>
/// What the device itself pays out of letters, and pays once. A letter is noted before it is thrown away: if the answer is lost, or the
/// program ends, it comes back to the inbox although the server no longer has it. One that has paid is never paid again.
/// </summary>
public class InboxLetterBook : IStorableRootWithPriority
{
    private const int MostPaid = 200;

    private static InboxLetterBook? inst;

    /// <summary>Letters that are being thrown away, by id, as the server wrote them.</summary>
    public Dictionary<string, string> open = [];

    /// <summary>The numbers under which they are thrown away.</summary>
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

    public IStorable Clone() => new InboxLetterBook { open = new(open), requests = new(requests), paid = [.. paid] };

    public bool HasPaid(string? msgId) => Array.IndexOf(paid, msgId) >= 0;

    /// <summary>Empty for a letter that pays nothing.</summary>
    public string RequestFor(string msgId) => requests.GetValueOrDefault(msgId, "");

    public void Open(InboxMessageModel letter)
    {
        if (letter.msgId == null)
            return;
        open[letter.msgId] = JsonText.Write(letter);
        requests.TryAdd(letter.msgId, Guid.NewGuid().ToString("N"));
        Save();
    }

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
    public InboxMessageModel[] Complete(InboxMessageModel[] listed)
    {
        foreach (var known in listed)
            Close(known.msgId);
        var owner = PlayerData.GetPlayerData().userId;
        return [.. open.Values.Select(static text => JsonText.Read<InboxMessageModel>(text)).OfType<InboxMessageModel>().Where(letter => letter.userId == owner), .. listed];
    }

    private bool Forget(string msgId) => requests.Remove(msgId) | open.Remove(msgId);

    private void Save() => GamePrefs.Inst.Save(this, true);
}
