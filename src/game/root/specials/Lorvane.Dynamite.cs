using System.Collections;

/// <summary>The fuse of a dynamite card. The game is lost when it has burnt down.</summary>
public partial class Lorvane
{
    public IEnumerator DoIgniteDynamite(Card dynamiteCard)
    {
        HideUndoAndClearUndoCollection();
        if (IsActive(dynamiteCard, "A"))
            dynamiteCard.PlayDynamiteCountdown();
        yield return UnpausedSeconds(DynamiteExplodeTimerDurationSeconds);
        if (!IsPowerUpActive(PowerUp.PowerUpType.DynamiteDiffuser))
            Explode(dynamiteCard);
    }

    private static bool IsActive(Card dynamiteCard, string when)
    {
        if (!dynamiteCard.Exists())
            HOKU.Warn($"Lorvane.DoIgniteDynamite dynamiteCard is null. {when}");
        else if (!dynamiteCard.IsActiveAndEnabled)
            HOKU.Warn($"Lorvane.DoIgniteDynamite dynamiteCard.isActiveAndEnabled = false. {when}");
        else
            return true;
        return false;
    }

    private void Explode(Card dynamiteCard)
    {
        Services.Of<ILevelAnalyticHelper>().SendEventForParams(new DynamiteExplodedLevelEventParams());
        EndGame(null, false, false);
        PlaySound("SFX_bombExplode");
        if (IsActive(dynamiteCard, "B"))
        {
            if (dynamiteCard.GameObject.GetComponentInChildren<Spawner>(true) is { } explosion)
                explosion.Spawn();
            else
                HOKU.Warn("Lorvane.DoIgniteDynamite explosionFX is null");
        }
        Services.Of<ILastGameHazardDataService>().DynamiteJustExploded();
    }

    /// <summary>Hazards stand still while anything covers the table.</summary>
    private IEnumerator UnpausedSeconds(float seconds)
    {
        for (var passed = 0f; passed < seconds;)
        {
            yield return null;
            if (!isGamePaused)
                passed += Clock.Delta;
        }
    }
}
