namespace Server;

/// <summary>
/// A player with his friends. Whoever loads it finds done what the others did since the last look: they answered, sent coins, and strangers asked
/// for friendship.
/// </summary>
internal sealed class FriendCircle
{
    private const int FirstInvites = 2, MostOpenInvites = 3;

    private static readonly TimeSpan InviteLasts = TimeSpan.FromDays(7), FirstRelayAfter = TimeSpan.FromDays(2);

    private readonly Store store;
    private readonly List<Friendship> all;
    private long nextInvite;

    private FriendCircle(Call call, string owner)
    {
        (store, Owner, Now) = (call.Store, owner, WorldClock.Now(call));
        all = Friendship.Of(store, owner);
    }

    public string Owner { get; }
    public DateTimeOffset Now { get; }
    public long Time => Now.ToUnixTimeMilliseconds();

    /// <summary>When the player last asked for coins, and last took them.</summary>
    public long Asked { get; set; }
    public long Claimed { get; set; }

    /// <summary>When a friend next asks the player for a relay.</summary>
    public long NextRelay { get; set; }

    /// <summary>The latest first.</summary>
    public IEnumerable<Friendship> Friends => all.Where(static one => one.IsConfirmed);
    public IEnumerable<Friendship> Invites => all.Where(static one => one.IsPending);

    /// <summary>Whether the player has ever invited anybody.</summary>
    public bool HasInvited => all.Exists(one => one.Origin == Owner);

    public static FriendCircle Load(Call call, string owner, FriendRules rules)
    {
        var circle = new FriendCircle(call, owner);
        if (!circle.LoadTimes() && Players.Find(call.Store, owner)?.OpenLevel >= rules.UnlockLevel) circle.Open();
        if (circle.nextInvite > 0) circle.MeetStrangers();
        foreach (var one in circle.all.ToList()) circle.Settle(one);
        return circle;
    }

    public Friendship? With(string other) => all.Find(one => one.OtherThan(Owner) == other);

    public Friendship Begin(string origin, string target, long time)
    {
        if (With(origin == Owner ? target : origin) is { } former) Forget(former);
        var friendship = new Friendship(origin, target) { Updated = time };
        all.Insert(0, friendship);
        return friendship;
    }

    public void Save(Friendship friendship) => friendship.Save(store);

    public void SaveTimes() => store.Run($"insert or replace into friend_circle values ({Owner}, {Asked}, {Claimed}, {nextInvite}, {NextRelay})");

    private void Forget(Friendship friendship)
    {
        all.Remove(friendship);
        store.Run($"delete from friendship where origin = {friendship.Origin} and target = {friendship.Target}");
    }

    private bool LoadTimes()
    {
        var known = store.All($"select asked, claimed, next_invite, next_relay from friend_circle where owner = {Owner}",
            static row => (row.GetInt64(0), row.GetInt64(1), row.GetInt64(2), row.GetInt64(3)));
        if (known is not [var times]) return false;
        (Asked, Claimed, nextInvite, NextRelay) = times;
        return true;
    }

    private void Open()
    {
        for (var i = 0; i < FirstInvites; i++) AskForFriendship(Time);
        (nextInvite, NextRelay) = (PlanInvite(Time), Time + (long)FirstRelayAfter.TotalMilliseconds);
        SaveTimes();
    }

    private void MeetStrangers()
    {
        var before = nextInvite;
        // Who was away for long finds no more than what is still open.
        var oldest = Time - (long)InviteLasts.TotalMilliseconds;
        if (nextInvite <= oldest) nextInvite = PlanInvite(oldest);
        for (; nextInvite <= Time; nextInvite = PlanInvite(nextInvite))
            if (Invites.Count(one => one.Target == Owner) < MostOpenInvites) AskForFriendship(nextInvite);
        if (nextInvite != before) SaveTimes();
    }

    private long PlanInvite(long after) => after + (long)TimeSpan.FromDays(Dice.Between(1, 2, Owner, after)).TotalMilliseconds;

    private void AskForFriendship(long time)
    {
        for (var attempt = 0; ; attempt++)
        {
            var person = People.All[(int)(Dice.Number(Owner, time, attempt) % (ulong)People.All.Count)];
            if (With(person.Id) != null || person.Pace is < 5 or > 65 || person.Trait("warmth") < 0.4) continue;
            Save(Begin(person.Id, Owner, time));
            return;
        }
    }

    private void Settle(Friendship one)
    {
        if (one.IsPending && one.Target == Owner && People.Get(one.Origin) != null && one.Updated < Time - InviteLasts.TotalMilliseconds)
        {
            Forget(one);
            return;
        }
        var answers = one.IsPending && one.AnswersAt > 0 && one.AnswersAt <= Time;
        if (answers) (one.Status, one.Updated) = (one.SaysYes ? Friendship.Confirmed : Friendship.Rejected, one.AnswersAt);
        var helps = one.HelpsAt > 0 && one.HelpsAt <= Time;
        if (helps && one.IsConfirmed) one.NoteHelp(one.OtherThan(Owner), one.HelpsAt);
        if (helps) one.HelpsAt = 0;
        if (answers || helps) Save(one);
    }
}
