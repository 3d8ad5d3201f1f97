/*
 * Holds the boats and hazards that are drawn on the track and changes them when the race's
 * controller asks. Init has to come first, because placing a boat asks Controller for the
 * direction of the track. Boats are found by club id and hazards by node key; a request for one
 * that is not there is reported or passed over. Boats are made at once, but hazards come out of an
 * asset bundle and join only when it has loaded.
 */
using static HOKU.Topic;

/// <inheritdoc cref="IClubRaceTrackView"/>
public sealed partial class ClubRaceTrackView : Component, IClubRaceTrackView
{
    private const string HazardsBundle = "lorvane_hazardsgroup.assetbundle";

    /// <summary>Boats lie in one space with the curve, as does this view, so that a point of the curve is a place in each.</summary>
    public Transform playersBoatLocator = null!;
    public Transform otherBoatsLocator = null!;
    public ClubRaceMyBoatView boatForMyClub = null!;
    public ClubRaceOtherBoatView boatForOtherClubs = null!;

    /// <summary>A touch of the player's own boat.</summary>
    public Action? onClickMyBoat;

    /// <summary>
    /// By node key. An entry appears only once its asset has loaded, so ShowHazard does nothing
    /// before that.
    /// </summary>
    private readonly Dictionary<string, ClubRaceHazardView> hazards = [];
    private readonly Dictionary<string, ClubRaceBoatView> boats = [];
    private readonly ClubRaceTrackUtils trackUtils = new();

    public IClubRaceTrackController? Controller { get; private set; }

    /// <summary>
    /// Is 0 until it is set, which would put every boat and hazard at distance 0. With 2, a race
    /// distance of 30 is looked up at 60 along the curve.
    /// </summary>
    public float CurveLengthScale { get; set; }

    public void Init(ClubRaceIslandView islandView)
    {
        zoomableScrollRect = islandView.ZoomableScrollRect;
        Controller = Services.Of<IClubRaceViewManager>().RegisterTrackView(this, islandView);
    }

    /// <summary>
    /// With null, the popups of all hazards are hidden.
    /// </summary>
    public void HideAllHazardPopupWithException(ClubRaceHazardView? excluded)
    {
        foreach (var hazard in hazards.Values)
            if (hazard != excluded)
                hazard.HidePopUpImmediately();
    }

    /// <summary>
    /// Can be called again for the same club: the boat and its side are kept, while its name, data
    /// and place are renewed.
    /// </summary>
    public void SpawnBoatAtDistance(ClubRaceTrack track, float distance, bool isPlayersBoat, ClubRaceClub club)
    {
        if (!boats.TryGetValue(club.clubId, out var boat))
        {
            boats.Add(club.clubId, boat = CreateBoatView(isPlayersBoat));
            // Has to come before Place, which reads the side to know which way to step. The first
            // boat goes left, the second right, the third left; the player's own counts too.
            AssignBoatToLeftOrRightOfPlayers(club.clubId);
        }
        boat.GameObject.SetActive(true);
        boat.GameObject.Name = club.clubName;
        // The field is read at the touch, so a handler that is set later still works. Other boats
        // get no handler.
        boat.Init(club, Controller!, isPlayersBoat ? () => onClickMyBoat?.Invoke() : null);
        Place(boat, club.clubId, trackUtils.PointOnTrack(track, distance, this), Controller!.AngleOfTrackDirection(distance), isPlayersBoat);
    }

    public void HideBoatRanks()
    {
        foreach (var boat in boats.Values)
            boat.HideRank();
    }

    public void ShowBoatRanks()
    {
        foreach (var boat in boats.Values)
            boat.ShowRank();
    }

    public void SetBoatState(ClubRaceBoatState boatState, string clubId)
    {
        if (boats.TryGetValue(clubId, out var boat))
            boat.SetBoatState(boatState);
        else
            HOKU.Warn($"Unable to set boat state for clubId {clubId}. Boat view not found", CLUB_RACE);
    }

    public void ShowBoatInteraction(ClubRaceActivityType activityType, string clubId, string? shieldId)
    {
        if (boats.TryGetValue(clubId, out var boat))
            boat.GetBoatActivityVisualFeedbackView?.Show(activityType, shieldId);
        else
            Complain("ShowBoatInteraction - boat not found. ClubId: ", clubId);
    }

    public void ShowHazard(ClubRaceTrack track, ClubRaceTrackHazardNode? hazardNode)
    {
        if (hazardNode != null && hazards.TryGetValue(hazardNode.key, out var hazard))
            hazard.Init(this, hazardNode);
    }

    public void CreateHazard(ClubRaceTrack track, ClubRaceTrackHazardNode? hazardNode)
    {
        if (hazardNode == null || hazards.ContainsKey(hazardNode.key))
            return;
        JornAssetBundleManager.LoadAssetBundleAs<GameObject>(HazardsBundle, hazardNode.hazardID, template =>
        {
            // Loading may outlast the view, and two loads for one node may be under way. The
            // second to arrive stops here; otherwise Add would throw on the key it finds taken.
            if (!this.Exists() || hazards.ContainsKey(hazardNode.key))
                return;
            if (template?.GetComponent<ClubRaceHazardView>() is not { } kind)
                HOKU.Error("ClubRaceTrackView.CreateHazard found no such hazard in the asset bundle", CLUB_RACE, hazardNode.hazardID);
            else
                AddHazard(track, hazardNode, Instantiate(kind, Transform, false));
        });
    }

    public void ShowHazardInteraction(ClubRaceActivityType activityType, ClubRaceTrackHazardNode? hazardNode)
    {
        if (hazardNode == null || !hazards.TryGetValue(hazardNode.key, out var hazard))
        {
            Complain("ShowHazardInteraction - hazard not found", hazardNode?.type.ToString());
            return;
        }
        var key = activityType switch
        {
            ClubRaceActivityType.HAZARD_HIT => "cr_label_hit",
            ClubRaceActivityType.HAZARD_MISSED => "cr_label_miss",
            ClubRaceActivityType.HAZARD_CLEARED => "cr_label_block",
            _ => "",
        };
        if (key.Length == 0)
            Complain("ShowHazardInteraction - no text found for activity type", hazardNode.type.ToString());
        ClubRaceRisingText.Rise(hazard.hazardIconGO.Transform, Text.Inst.TranslateIfContains(key));
    }

    /// <summary>
    /// The view ends the life of the controller it got in Init; without Init there is nothing to
    /// dispose.
    /// </summary>
    protected override void OnDestroyed() => (Controller as IDisposable)?.Dispose();

    private static void Complain(string message, string? detail, Exception? exception = null) =>
        HOKU.Error("ClubRaceTrackView: " + message, CLUB_RACE, exception, detail);

    /// <summary>
    /// The hazard itself lies on the track at its node's distance, and is entered under its key
    /// last, when it is fully set up.
    /// </summary>
    private void AddHazard(ClubRaceTrack track, ClubRaceTrackHazardNode node, ClubRaceHazardView hazard)
    {
        hazard.Transform.LocalScale = Vector3.one;
        hazard.Transform.LocalPosition = trackUtils.PointOnTrack(track, node.distanceFromStart, this);
        hazard.GameObject.Name = $"{node.key} - {node.hazardID}";
        hazard.Init(this, node);
        hazard.OffsetIconSoItIsNotDirectlyOnTheTrack(node.trackOffSetX, node.trackOffSetY);
        // As first sibling it is drawn beneath the view's other children.
        hazard.Transform.SetAsFirstSibling();
        hazard.GameObject.SetActive(true);
        hazards.Add(node.key, hazard);
    }

    /// <summary>
    /// The player's boat and the others have different parents, and Arrange sorts a boat only among
    /// the children of its own parent. The zero position holds only until Place sets the real one.
    /// </summary>
    private ClubRaceBoatView CreateBoatView(bool isPlayersBoat)
    {
        ClubRaceBoatView boat = isPlayersBoat ? Instantiate(boatForMyClub, playersBoatLocator, false) : Instantiate(boatForOtherClubs, otherBoatsLocator, false);
        (boat.Transform.LocalScale, boat.Transform.LocalPosition) = (Vector3.one, Vector3.zero);
        return boat;
    }
}
