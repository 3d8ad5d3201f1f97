/*
 * Keeps a short log of the club's latest activities on screen while the race is active. The
 * controller is driven by Init and by OnClubRaceChanged: it takes the tail of the club's
 * activities, splits it at the last number kept in the preferences, and hands the view one queue
 * of old entries and one of new. The view puts the old ones up at once and adds the new ones one
 * by one in a sequence. RegisterView has to come before Init, because each update talks to the
 * view straight away.
 */
using System.Collections;

public interface IClubRaceActivityHudController
{
    void OnViewDestroy();

    void Init();

    void RegisterView(IClubRaceActivityHudView view);
}

public interface IClubRaceActivityHudView
{
    int MaxActivityLimit { get; }

    void ShowNewActivities(ClubRaceClub club, int lastSeenActivityId, Queue<IClubRaceActivity> old, Queue<IClubRaceActivity> added);

    void Reset();
}

/// <summary>Tells in a corner of the sea what the club's boat has been through. What is new comes one after another.</summary>
public sealed class ClubRaceActivityHudController(IClubRaceSolitaireGameUIManager race, IOwnPrefsService playerPrefs) : IClubRaceActivityHudController
{
    private const string SeenActivityIndexPrefix = "ClubRace";

    private IClubRaceActivityHudView view = null!;
    /// <summary>
    /// Init may run more than once, and each run refreshes the view. This flag keeps a second run
    /// from subscribing again, which would double each update.
    /// </summary>
    private bool isListening;

    public void RegisterView(IClubRaceActivityHudView view) => this.view = view;

    public void Init()
    {
        UpdateView(race.GetClubRace());
        if (!isListening)
            race.OnClubRaceChanged += UpdateView;
        isListening = true;
    }

    public void OnViewDestroy() => race.OnClubRaceChanged -= UpdateView;

    private void UpdateView(ClubRace? changed)
    {
        // Without a race, a club or an active state the log is switched off, and the stored number
        // stays as it was.
        if (changed == null || race.GetMyClub() is not { } club || race.GetClubRaceState() != ClubRaceState.ACTIVE)
        {
            view.Reset();
            return;
        }
        // The key holds both club and event, so another club or another race starts afresh. The
        // default of -1 makes even an activity numbered 0 count as new.
        var key = $"{SeenActivityIndexPrefix}_{club.clubId}_{changed.eventId}";
        var lastSeen = playerPrefs.GetInt(key, -1);
        // The last entry after sorting is taken as the one with the highest number, so the
        // ordering of the activities has to agree with their numbers.
        var recent = club.recentActivities.TakeLast(view.MaxActivityLimit).Order().ToList();
        if (recent.Count > 0 && recent[^1].number > lastSeen)
        {
            // Stored before anything is played. If the next update comes in mid-sequence, the same
            // entries arrive as old and are put up at once instead of being played again.
            playerPrefs.SetInt(key, recent[^1].number);
            playerPrefs.Save();
        }
        // With numbers 5, 6, 7, 8 and a last seen of 6, the old queue gets 5 and 6, the added
        // queue 7 and 8, and 8 has been stored.
        view.ShowNewActivities(club, lastSeen, new(recent.Where(one => one.number <= lastSeen)), new(recent.Where(one => one.number > lastSeen)));
    }
}

public class ClubRaceActivityHudView : Component, IClubRaceActivityHudView
{
    private const string Shift = "club_race_activity_log_shift", Rest = Shift + "_idle";
    private const float Pause = 0.5f;

    public GameObject? button;
    public Animator? animator;

    /// <summary>The oldest first.</summary>
    public ClubRaceActivityListItemView[] activityItems = [];

    /// <summary>
    /// What the lines show now, oldest first. It is the queue passed in as old, which DoAdd then
    /// changes.
    /// </summary>
    private Queue<IClubRaceActivity> curActivities = new();
    private CoroutineHandle? adding;
    private IClubRaceActivityHudController? controller;

    /// <summary>
    /// The controller takes no more than this many, and DoAdd holds to it too. activityItems needs
    /// at least as many lines, since ShowAll uses the place in the queue as index.
    /// </summary>
    public int MaxActivityLimit => 4;

    public void Reset() => Switch(false);

    public void ShowNewActivities(ClubRaceClub club, int lastSeenActivityId, Queue<IClubRaceActivity> old, Queue<IClubRaceActivity> added)
    {
        // An earlier sequence works on the same curActivities field, so left running it would push
        // its entries into the new queue.
        adding?.Stop();
        if (old.Count + added.Count == 0)
        {
            Reset();
            return;
        }
        curActivities = old;
        Switch(true);
        if (old.Count > 0)
        {
            ShowAll(club);
            // Three old entries play the resting state whose name ends in "_idle3".
            Play($"{Rest}{old.Count}");
        }
        adding = UpdateMgr.Inst.StartSequence(GameObject, DoAdd(club, added));
    }

    protected override void OnCreated()
    {
        controller = Services.Of<IClubRaceViewManager>().RegisterActivityHudView(this);
        GameObject.SetActive(false);
    }

    protected override void OnDestroyed() => controller?.OnViewDestroy();

    private IEnumerator DoAdd(ClubRaceClub club, Queue<IClubRaceActivity> added)
    {
        while (added.TryDequeue(out var next))
        {
            // When the log is full the oldest makes room. Two old and three added entries give
            // counts of 3, 4 and 4, and these numbers end the names of the states played.
            if (curActivities.Count == MaxActivityLimit)
                curActivities.Dequeue();
            curActivities.Enqueue(next);
            ShowAll(club);
            yield return Pause;
            Play($"{Shift}{curActivities.Count}");
            yield return Pause;
        }
    }

    private void ShowAll(ClubRaceClub club)
    {
        foreach (var (place, one) in curActivities.Index())
            activityItems[place].Setup(club.clubName, one);
    }

    private void Play(string state) => AnimatorHelper.PlayAnimation(animator, state, normalizedTime: 0, waitToEnableAnimator: true);

    private void Switch(bool isOn)
    {
        GameObject.SetActive(isOn);
        button!.SetActive(isOn);
    }
}
