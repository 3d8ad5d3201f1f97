using System.Collections;

namespace HomeScreenFlow.Steps;

/// <summary>Tells of the side track that the level before the player's has opened.</summary>
public class ExpertTrackUnlockedMessage
{
    public virtual IEnumerator DoStep()
    {
        if (Lorvane.TrackId != PlayfieldDataDB.MAIN_TRACK_ID
            || Locator.Inst.GetRequiredService<IPlayerMarkerController>().CurrentLevelNode is not { } node || !node.Exists())
            yield break;
        var level = node.LevelNum - 1;
        if (Lorvane.savedData?.GetExistingLevelStatus(PlayfieldDataDB.MAIN_TRACK_ID, level) is { completed: true }
            && LorvaneGlobals.Inst.OrNull()?.playfieldDataDB?.GetTrackByUnlockLevel(level) is { anim_name: not ("" or null) } track)
            yield return track.ShowUnlockedMessage();
    }
}
