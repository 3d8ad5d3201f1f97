/*
 * Turns one activity into a sentence. Tell chooses a text key and its values by the kind of
 * activity, and Write looks the text up, prefers a singular form where there is one, and fills in
 * the values. The order of the values belongs to each key, so a change here has to match the
 * placeholders in the texts.
 */
using System.Globalization;
using static ClubRaceActivityType;

/// <summary>Says in the player's language what happened at sea.</summary>
public sealed class ClubRaceActivityText(IClubRaceSolitaireGameUIManager race, IClubRaceDataService data, ITextWrapper text)
{
    /// <param name="club">The name of the club whose log it is.</param>
    /// <returns>Null for what isn't told.</returns>
    public string? Tell(string club, IClubRaceActivity one)
    {
        // A missing or empty name becomes the guest name.
        var player = one.PlayerName is { Length: > 0 } name ? name : ProfilePageData.GuestName;
        // The casts drop any fraction, so 2.9 is told as 2. They also matter to Write, whose test
        // for the singular finds a 1 only if it is an int.
        var (travel, defense, attack, repair) = ((int)one.TravelPoints, (int)one.DefensePoints, (int)one.AttackPoints, (int)one.RepairPoints);
        // A club that isn't found gives an empty name rather than a failure.
        var other = data.GetClub(one.OtherClubId)?.clubName ?? "";
        // Guarded cases have to stand before the plain case of the same kind, or they would not be
        // reached. A shield activity with two shields added takes the v1.1 text if that version is
        // on, and the plain one otherwise. A failed attack adds the failure's name in lower case
        // to its key.
        return one.ActivityType switch
        {
            BOAT_MOVEMENT => Write(one.OriginalGameTypePlayed == ClubRaceGameType.REPAIR ? "cr_log_move_from_repair" : "cr_log_move", player, travel),
            HAZARD_HIT => Write("cr_log_move_hit", Hazard(), player, travel),
            HAZARD_CLEARED => Write("cr_log_move_defense", one.ShieldId, Shield(), travel, player),
            SHIELD_REMEDIES when race.IsV1_1Enabled() && one.ShieldsAdded > 0 =>
                Write("cr_log_defense_v1.1", player, defense, one.ShieldId, Shield(), one.ShieldsAdded),
            SHIELD_REMEDIES => Write("cr_log_defense", player, defense, one.ShieldId, Shield()),
            HAZARD_MISSED => Write("cr_log_move_miss", Hazard(), travel, player),
            QUALIFICATION => Write("cr_log_launch", club, travel),
            BOAT_ATTACKING => Write("cr_log_attacking" + (one.ActionFailureType == ClubRaceActionFailureType.NONE ? ""
                : "_" + $"{one.ActionFailureType}".ToLowerInvariant()), player, attack),
            ATTACK_SENT_SUCCESS => Write("cr_log_attack_sent_success", club, other),
            ATTACK_SENT_BLOCKED => Write("cr_log_attack_blocked", club, other, one.ShieldId, Shield()),
            ATTACK_RECEIVED_SUCCESS => Write("cr_log_attack_received_success", other),
            ATTACK_RECEIVED_BLOCKED => Write("cr_log_attack_blocked", other, club, one.ShieldId, Shield()),
            BOAT_REPAIRING when one.OriginalGameTypePlayed == ClubRaceGameType.REPAIR => Write("cr_log_repairing", player, repair),
            BOAT_REPAIRING => $"{WhatWasPlayed()}. {Write("cr_log_repairing_transformed", repair)}",
            BOAT_REPAIRED => Write("cr_log_repaired", player, repair),
            _ => null,
        };

        string Hazard() => race.GetLocalizedHazardName(one.HazardId);

        // An empty id gives an empty name without a lookup. The id itself must not be null.
        string Shield() => one.ShieldId.Length > 0 ? race.GetLocalizedShieldName(one.ShieldId) : "";

        // First half of the sentence for a repair that came from another kind of game. The points
        // told are the repair points: a TRAVEL game worth 3 gives the "cr_log_move" text with 3,
        // then the transformed text with 3 again.
        string WhatWasPlayed() => one.OriginalGameTypePlayed switch
        {
            ClubRaceGameType.ATTACK => Write("cr_log_attacking", player, repair),
            ClubRaceGameType.TRAVEL => Write("cr_log_move", player, repair),
            ClubRaceGameType.DEFENSE => Write("cr_log_defense", player, repair, one.ShieldId, Shield()),
            _ => "",
        };
    }

    /// <summary>No text counts two things.</summary>
    private string Write(string key, params object[] values)
    {
        // The values are compared as objects, so a name that reads "1" doesn't count. One repair
        // point asks for "cr_log_repairing_one" and stays with the plain key if that text doesn't
        // exist.
        if (values.Contains(1) && text.Contains(key + "_one"))
            key += "_one";
        try
        {
            // Throws when a text has broken braces or a placeholder beyond the values given. The
            // catch logs the key and returns an empty sentence, so one bad text doesn't stop the
            // rest of the log.
            return string.Format(CultureInfo.InvariantCulture, text.GetText(key), values);
        }
        catch (FormatException error)
        {
            HOKU.Error("Unable to format string", HOKU.Topic.CLUB_RACE, key, error.Message);
            return "";
        }
    }
}
