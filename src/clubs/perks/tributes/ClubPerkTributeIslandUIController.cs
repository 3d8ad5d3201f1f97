/// <summary>Marks the levels of an island that hold a tribute.</summary>
public class ClubPerkTributeIslandUIController : Component
{
    /// <summary>One mark.</summary>
    public GameObject? template;

    /// <summary>
    /// A pool: marks are added but not removed until this component is destroyed, and an inactive
    /// mark counts as free.
    /// </summary>
    private readonly List<ClubPerkTributeIslandIndicator> tributeIndicators = new(8);
    private ClubsOperationManager? clubs;

    public static ClubPerkTributeIslandUIController? Inst => Sole<ClubPerkTributeIslandUIController>.Inst;

    public void Show(IMokuLevelNodeBase levelNode)
    {
        // Takes the first free mark and makes a new one only when all are in use.
        var indicator = tributeIndicators.Find(static one => !one.Mark.ActiveSelf) ?? Make();
        indicator.Level = levelNode.LevelNum;
        // Kept together with the level because Hide finds the mark by both; −1 stands in when
        // there is no island controller.
        indicator.Track = IslandController.Inst.OrNull()?.trackID ?? -1;
        var place = indicator.Mark.RectTransform;
        PrefabInstance.SetParent(place, levelNode.GetRectTransform());
        place.SetAsFirstSibling();
        (place.LocalPosition, place.LocalRotation, place.LocalScale) = (Vector3.zero, Quaternion.identity, Vector3.one);
        // Being active is what marks it as taken, so the next Show passes over it.
        indicator.Mark.SetActive(true);
    }

    public void Hide(int trackId, int levelId)
    {
        // The active test matters, since a free mark still carries the track and level of its last
        // use.
        if (tributeIndicators.Find(one => one.Mark.ActiveSelf && one.Track == trackId && one.Level == levelId) is { } indicator)
            TakeBack(indicator);
    }

    public void HideAll() => tributeIndicators.ForEach(TakeBack);

    protected override void OnCreated()
    {
        // Only the instance that wins the claim listens; on another one clubs stays null, which
        // makes OnDestroyed skip the unsubscribing.
        if (Sole<ClubPerkTributeIslandUIController>.Claim(this))
            this.RunAfterBarrier(Listen);
    }

    protected override void OnDestroyed()
    {
        Sole<ClubPerkTributeIslandUIController>.Leave(this);
        // Marks in use hang under level nodes and not under this object, so they must be destroyed
        // one by one.
        foreach (var indicator in tributeIndicators)
            SceneHelper.Destroy(indicator.Mark);
        if (clubs == null)
            return;
        clubs.onSuccessfullyLeftClub -= OnTributeHideEvent;
        clubs.onClubPerksSynced -= OnPerksSynced;
        ClubPerkVolcanoTimer.Inst?.onCurEventEnd -= HideAll;
    }

    private void Listen()
    {
        // The manager is kept so that OnDestroyed unsubscribes from the same object that was
        // subscribed to here.
        clubs = ClubsOperationManager.Inst;
        clubs.onSuccessfullyLeftClub += OnTributeHideEvent;
        clubs.onClubPerksSynced += OnPerksSynced;
        ClubPerkVolcanoTimer.Inst?.onCurEventEnd += HideAll;
    }

    private void OnTributeHideEvent(ClubModel? club) => HideAll();

    private static void OnPerksSynced(ClubPerksModel? perks) => ClubPerkTributeManager.Inst.GenerateNewTributeLocationsIfShould();

    private ClubPerkTributeIslandIndicator Make()
    {
        var indicator = new ClubPerkTributeIslandIndicator(Instantiate(template!, Transform));
        tributeIndicators.Add(indicator);
        return indicator;
    }

    private void TakeBack(ClubPerkTributeIslandIndicator indicator)
    {
        // Moving the mark back here frees the level node of it; Show gives it a new parent and
        // resets its local placement.
        indicator.Mark.Transform.SetParent(Transform, false);
        indicator.Mark.SetActive(false);
    }

    private sealed class ClubPerkTributeIslandIndicator(GameObject mark)
    {
        public GameObject Mark => mark;

        public int Track { get; set; }

        public int Level { get; set; }
    }
}
