using System.Globalization;

/// <summary>Reports what the player sees and does in the race.</summary>
public interface IClubRaceAnalytics
{
    void ShowRace(string eventId, string raceState);

    void ShowPlayback(string eventId, bool hit);

    void ShowActivityPopup(string eventId);

    void ShowOpponentPopup(string eventId, string clubId, int rank, int points);

    void ShowHazardPopup(string eventId, int distance, string hazardType, float chance);

    void ShowMyBoatPopup(string eventId, int travelPoints, int shieldPoints, int playerTravelPoints, int playerShieldPoints);

    void ShowCutScene(string eventId, string cutSceneType);

    void CloseCutScene(string eventId, string cutSceneType);

    void ShowShieldSelection(string eventId);

    void CloseShieldSelection(string eventId);

    void SelectShield(string eventId, string shieldType, int quantity, float progress);

    void ShowMoreInfo(string eventId, string raceState);

    void ShowFtue(string eventId);

    void UpdateRaceMap(string eventId, string groupId, int rank, float percent, string travelPointsActual);

    void EncounterTriggered(string eventId, string analytic_id, string key, string choice1, string choice2);

    void EncounterOutcome(string eventId, string analytic_id, string choice_selected, float impact, string outcome);

    void Show3PanelFTUE(string eventId, string eventName);

    void ShowRewardsInfo(string eventId, int memberQualified, int membersToNextTier, int rewardTier, string raceState);

    void ShowChestInfoBubble(string eventId, int chestRank, string giftboxId, string source);
}

public sealed class ClubRaceAnalytics : IClubRaceAnalytics
{
    private const string Action = "club_race_client", Cutscene = "cutscene", ShieldSelection = "shield_selection", Show = "show", Close = "close";

    public void ShowRace(string eventId, string raceState) => Send("show_race", eventId, raceState);

    public void ShowPlayback(string eventId, bool hit) => Send("show_playback", eventId, hit ? "hit_hazard" : "");

    public void ShowActivityPopup(string eventId) => Send("race_activity_popup_menu", eventId);

    public void ShowOpponentPopup(string eventId, string clubId, int rank, int points) =>
        Send("show_opponent_boat_popup", eventId, clubId, number: points, number2: rank);

    public void ShowHazardPopup(string eventId, int distance, string hazardType, float chance) =>
        Send("click_hazard", eventId, hazardType, Written(chance), distance);

    public void ShowMyBoatPopup(string eventId, int travelPoints, int shieldPoints, int playerTravelPoints, int playerShieldPoints) =>
        Send("show_user_boat_popup_menu", eventId, "", Written(travelPoints), playerTravelPoints, playerShieldPoints, last: Written(shieldPoints));

    public void ShowCutScene(string eventId, string cutSceneType) => Send(Cutscene, eventId, Show, cutSceneType);

    public void CloseCutScene(string eventId, string cutSceneType) => Send(Cutscene, eventId, Close, cutSceneType);

    public void ShowShieldSelection(string eventId) => Send(ShieldSelection, eventId, Show);

    public void CloseShieldSelection(string eventId) => Send(ShieldSelection, eventId, Close);

    public void SelectShield(string eventId, string shieldType, int quantity, float progress) =>
        Send(ShieldSelection, eventId, "select", shieldType, quantity, (int)(progress * 100));

    public void ShowMoreInfo(string eventId, string raceState) => Send("clubs_race_more_info", eventId, "", raceState);

    public void ShowFtue(string eventId) => Send("clubs_race_ftue", eventId);

    public void UpdateRaceMap(string eventId, string groupId, int rank, float percent, string travelPointsActual) =>
        Send("update_race_map", eventId, groupId, Written(percent), rank, attribute: travelPointsActual);

    public void EncounterTriggered(string eventId, string analytic_id, string key, string choice1, string choice2) =>
        Send("encounters_trigger", eventId, key, choice1, attribute: analytic_id, last: choice2);

    public void EncounterOutcome(string eventId, string analytic_id, string choice_selected, float impact, string outcome) =>
        Send("encounters_outcome", eventId, choice_selected, Written(impact), attribute: analytic_id, last: outcome);

    public void Show3PanelFTUE(string eventId, string eventName) => Send("display_3_panel_ftue", eventId, eventName);

    public void ShowRewardsInfo(string eventId, int memberQualified, int membersToNextTier, int rewardTier, string raceState) =>
        Send("show_race_rewards_info", eventId, Written(rewardTier), raceState, memberQualified, membersToNextTier);

    public void ShowChestInfoBubble(string eventId, int chestRank, string giftboxId, string source) =>
        Send("show_race_chest_info_bubble", eventId, giftboxId, source, chestRank);

    private static string Written(IFormattable number) => number.ToString(null, CultureInfo.InvariantCulture);

    private static void Send(string what, string eventId, string detail = "", string more = "", int number = 0, int number2 = 0, string? attribute = null,
        string? last = null) => UIAnalyticHelper.SendLegacyUIEvent(Action, what, eventId, detail, more, number, number2, attribute, value_varchar6: last);
}
