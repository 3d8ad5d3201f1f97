/*
 * Raises a translated word over a boat when an attack or a repair has ended, and adds the shield's
 * picture when an incoming attack was blocked. Show picks the text by activity type and hands it
 * to ClubRaceRisingText with this component's own Transform as the place to rise from. ShowShield
 * then finds the picture by shield id, and does nothing if the id or the optional image is
 * missing.
 */
using static ClubRaceActivityType;

public interface IClubRaceBoatActivityVisualFeedbackView
{
    void Show(ClubRaceActivityType activityType, string? shieldId);
}

/// <summary>Tells over a boat how an attack or a repair ended.</summary>
public sealed class ClubRaceBoatActivityVisualFeedbackView : Component, IClubRaceBoatActivityVisualFeedbackView
{
    [OptionalReference]
    public Image? shield;

    public void Show(ClubRaceActivityType activityType, string? shieldId)
    {
        // Nothing else in this class hides the shield, so one left from an earlier blocked attack
        // would stay beside an unrelated text.
        shield.OrNull()?.GameObject.SetActive(false);
        ClubRaceRisingText.Rise(Transform, TextFor(activityType));
        if (activityType == ATTACK_RECEIVED_BLOCKED)
            ShowShield(shieldId);
    }

    private static string TextFor(ClubRaceActivityType activityType)
    {
        var key = activityType switch
        {
            ATTACK_SENT_SUCCESS => "cr_label_attack_sent_success",
            ATTACK_SENT_BLOCKED => "cr_label_attack_sent_blocked",
            ATTACK_RECEIVED_SUCCESS => "cr_label_attack_received_success",
            ATTACK_RECEIVED_BLOCKED => "cr_label_attack_received_blocked",
            BOAT_REPAIRED => "cr_label_repair_success",
            _ => "",
        };
        // A type without a key is logged but not refused: Show still goes on to raise a text.
        if (key.Length == 0)
            HOKU.Warn($"ShowBoatInteraction - no text found for activity type {activityType}", HOKU.Topic.CLUB_RACE);
        return Text.Inst.TranslateIfContains(key);
    }

    private void ShowShield(string? shieldId)
    {
        if (string.IsNullOrEmpty(shieldId) || !shield.Exists())
            return;
        shield.ShowIfAny(Services.Of<IClubRace_CfgDB_Wrapper>().GetShieldSprite(shieldId)?.sprite);
        shield.GameObject.SetActive(true);
    }
}
