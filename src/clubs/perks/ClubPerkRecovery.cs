/*
 * Keeps a stored record of each reported gain per player until it is removed by its request id.
 * SaveUnsyncedPerkProgress adds a record and returns that id, and RemovePerkProgress deletes it.
 * TryRecoverPerkProgress replays what is left through SyncClubPerks under the same id, one record
 * after another. Changes to the data are written to GamePrefs at once.
 */
using System.Collections;

/// <summary>What games have given to the club without the server hearing of it. It is sent again.</summary>
public partial class ClubPerkRecovery : IStorableRoot
{
    private const float Pause = 2;

    private static ClubPerkRecovery? inst;

    /// <summary>By player.</summary>
    public Dictionary<string, PerkRecovery[]> data = [];

    /// <summary>
    /// Kept so that a second replay cannot start while one is still running, which would send the
    /// same records twice.
    /// </summary>
    private CoroutineHandle? _perkRecoverCoro;

    // A host that starts is a new run of the program, maybe with other players.
    static ClubPerkRecovery() => FrameSystems.AddReset(static () => inst = null);

    public static ClubPerkRecovery Inst
    {
        get
        {
            if (inst == null)
                GamePrefs.Inst.Load(ref inst);
            // Load leaves inst null when nothing is stored, and then an empty one is made.
            return inst ??= new();
        }
    }

    private static string? UserId => PlayerData.GetPlayerData().userId;

    public void GetInfo(out string KEY) => KEY = nameof(ClubPerkRecovery);

    /// <summary>
    /// Copies the records too, so later changes to one object do not show in the other.
    /// </summary>
    public IStorable Clone() => new ClubPerkRecovery
    {
        data = data.ToDictionary(static entry => entry.Key, static entry => Array.ConvertAll(entry.Value, static one => new PerkRecovery(one))),
    };

    /// <summary>Answers with the number under which it is sent.</summary>
    public string SaveUnsyncedPerkProgress(string eventId_, string clubId_, string helpId_, int tributeNum_, long coinNum_, long rawPoints_)
    {
        var record = new PerkRecovery
        {
            eventId = eventId_, clubId = clubId_, helpId = helpId_, tributeNum = tributeNum_, coinNum = coinNum_, rawPoints = rawPoints_,
        };
        // Without a player id there is no key to store under, but the caller still gets an id to
        // send with.
        if (string.IsNullOrEmpty(UserId))
            return record.requestId;
        // A new array is built on each change, here and in RemovePerkProgress, so a running Replay
        // keeps looping over the one it was given.
        data[UserId] = [.. data.GetValueOrDefault(UserId) ?? [], record];
        Save();
        return record.requestId;
    }

    public void TryRecoverPerkProgress()
    {
        if (string.IsNullOrEmpty(UserId) || !data.TryGetValue(UserId, out var records))
            return;
        // RemovePerkProgress leaves an empty array behind after the last record, and the key is
        // cleared here.
        if (records.Length == 0)
        {
            data.Remove(UserId);
            Save();
        }
        else if (_perkRecoverCoro is not { IsDone: false })
            _perkRecoverCoro = UpdateMgr.Inst.StartSequence(Replay(records));
    }

    public void RemovePerkProgress(string requestId)
    {
        if (UserId == null || !data.TryGetValue(UserId, out var records))
            return;
        data[UserId] = [.. records.Where(one => one.requestId != requestId)];
        Save();
    }

    private void Save() => GamePrefs.Inst.Save(this, true);

    private IEnumerator Replay(PerkRecovery[] records)
    {
        while (!Services.Of<IBarrierService>().AfterBarrier)
            yield return null;
        // The value is a divisor in CoinsThatCount and must be above 0. Without a fitting event
        // the records stay stored for a later try.
        if (ClubPerksCfgManager.Inst.CurrentEvent is not { coinToContribution: > 0 } current)
            yield break;
        // New records are appended, so the newest is sent first.
        foreach (var record in records.Reverse())
        {
            if (record.eventId != current.eventId)
            {
                // A record of another event cannot count towards the current one, so it is dropped
                // without being sent and without a pause.
                RemovePerkProgress(record.requestId);
                continue;
            }
            // The record stays stored after sending, until RemovePerkProgress is called with its
            // id.
            ClubsOperationManager.Inst.SyncClubPerks(record.eventId, record.clubId, record.helpId, null, record.tributeNum, CoinsThatCount(record, current),
                rawPoints: record.rawPoints, rawReason: "recovery", isRecovery: true, requestId: record.requestId);
            yield return Pause;
        }
    }

    /// <summary>
    /// A game counts for at least the configured minimum of club points, converted to coins. With a
    /// minimum of 100 and coinToContribution 2 the floor is 50: 12 coins count as 50, 80 stay 80,
    /// and 0 stays 0.
    /// </summary>
    private static long CoinsThatCount(PerkRecovery record, ClubPerksEventsCfg.EventData current) => record.coinNum == 0 ? 0
        : (long)MathF.Ceiling(Math.Max((ClubsCfg.Inst?.minClubPointsPerGame ?? 0) / current.coinToContribution, record.coinNum));

    /// <summary>What one game gave.</summary>
    public class PerkRecovery : IStorable
    {
        public string eventId = "";
        public string clubId = "";
        public string helpId = "";
        public int tributeNum;
        public long coinNum;
        public long rawPoints;
        public string requestId = Guid.NewGuid().ToString("N");

        public PerkRecovery()
        {
        }

        /// <summary>
        /// The request id is copied over the fresh one, so a copy can still be found and removed
        /// under the same id.
        /// </summary>
        public PerkRecovery(PerkRecovery other)
        {
            (eventId, clubId, helpId) = (other.eventId, other.clubId, other.helpId);
            (tributeNum, coinNum, rawPoints, requestId) = (other.tributeNum, other.coinNum, other.rawPoints, other.requestId);
        }

        public IStorable Clone() => new PerkRecovery(this);
    }
}
