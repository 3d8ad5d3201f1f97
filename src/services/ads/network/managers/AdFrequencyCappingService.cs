/*
 * Counts impressions per ad type and placement, and answers from them whether another ad may be
 * shown. The counts of the current player live in one dictionary, filled from that player's file
 * at construction and again when the user id changes. Each question builds a fresh Frequency from
 * the rules passed in and merges the stored state into it; an impression puts the updated state
 * back and schedules a write of the whole dictionary.
 */
using System.Text.Json;
using Brontal.FrequencyCapping;
using Halcyra.Utils.Json;

namespace Brontal.Ads;

/// <summary>
/// How often ads of a kind have been shown at a placement, kept for each player. The rules come anew with each question: what was counted for the
/// same rule before still holds.
/// </summary>
internal sealed class AdFrequencyCappingService
{
    private const string Folder = "AdsStats";
    private const string FileName = "AdsStatsContent";

    private readonly FrequencyService frequencies;
    private readonly UserIdProvider user;
    private readonly MountPoint files;
    private readonly IBackgroundWork work;
    private Dictionary<string, FrequencyState> counted = [];

    public AdFrequencyCappingService(FrequencyService frequencies, UserIdProvider user, IMountPointService mountPoints, IBackgroundWork work)
    {
        (this.frequencies, this.user, this.work) = (frequencies, user, work);
        files = mountPoints.GetMountPointForLocalPersistentStorage(AdsPackage.MountPointId);
        Restore();
        user.OnUserIdChanged += _ => Restore();
    }

    /// <summary>
    /// Worked out anew at each use, so it follows the current user. With a null or empty id the
    /// folder is EMPTY, as in AdsStats/EMPTY/AdsStatsContent.
    /// </summary>
    private string PlayerFile => Path.Combine(Folder, user.UserId is { Length: > 0 } id ? id : "EMPTY", FileName);

    public bool CanDisplay(AdType type, Placement placement, IReadOnlyList<FrequencyOption> rules) =>
        rules.Count == 0 || !counted.ContainsKey(KeyOf(type, placement)) || frequencies.CanDisplay(FrequencyOf(type, placement, rules));

    public NextOpportunity NextOpportunity(AdType type, Placement placement, IReadOnlyList<FrequencyOption> rules) =>
        rules.Count == 0 ? default : frequencies.NextOpportunity(FrequencyOf(type, placement, rules));

    /// <summary>Where nothing is capped, nothing is kept.</summary>
    public void AddImpression(AdType type, Placement placement, IReadOnlyList<FrequencyOption> rules)
    {
        var key = KeyOf(type, placement);
        if (rules.Count == 0)
        {
            // The file is rewritten only if there was a count to drop.
            if (counted.Remove(key))
                Store();
            return;
        }
        var frequency = FrequencyOf(type, placement, rules);
        frequencies.AddImpression(frequency);
        counted[key] = frequency.Stats;
        Store();
    }

    /// <summary>
    /// Placements with the same Primary share one count. The key is also the id in the file, so
    /// another format would no longer find counts already saved.
    /// </summary>
    private static string KeyOf(AdType type, Placement placement) => $"{type}.{placement.Primary}";

    private Frequency FrequencyOf(AdType type, Placement placement, IReadOnlyList<FrequencyOption> rules)
    {
        var frequency = new Frequency(rules);
        if (counted.TryGetValue(KeyOf(type, placement), out var known))
            frequency.Stats.MergeState(known);
        return frequency;
    }

    /// <summary>A file that nobody can read counts as none.</summary>
    private void Restore()
    {
        // Emptied first, so that a player without a readable file does not inherit the counts of
        // the one before.
        counted = [];
        try
        {
            if (files.Exists(PlayerFile))
                foreach (var state in JsonText.Read<UserStats>(files.ReadAllText(PlayerFile))!.stats)
                    counted[state.id] = state.frequencyState;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or JsonException)
        {
            ZBLogger.LogError($"Failed to persist: {exception}");
        }
    }

    private void Store()
    {
        var states = counted.Select(static pair => new State { id = pair.Key, frequencyState = pair.Value });
        // Path and text are fixed before the work is scheduled: by the time it runs, the user may
        // have changed and the dictionary may have new counts.
        var (path, text) = (PlayerFile, JsonText.Write(new UserStats { stats = [.. states] }));
        work.ScheduleBackgroundWork(null, _ =>
        {
            try
            {
                files.CreateDirectory(Path.GetDirectoryName(path)!);
                files.WriteAllText(path, text);
            }
            catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
            {
                // The counts stay in memory, and as each write holds them all, the next one that
                // succeeds makes up for this one.
                ZBLogger.LogError($"Failed to persist: {exception}");
            }
        });
    }

    private sealed class UserStats
    {
        public List<State> stats = [];
    }

    private sealed class State
    {
        public string id = "";
        public FrequencyState frequencyState = new();
    }
}
