/*
 * Runs an effect and a delayed bomb from one call to SpawnVFX. The effect appears at once if there
 * is an anchor point, while DropBomb waits, picks a place, puts the bomb there and plays the
 * sound. A place with an ActivateBombSmoke also gets its smoke lit, unless it is burning already.
 */
using System.Collections;

/// <summary>Lets off an effect and, a little later, a bomb at one of several places.</summary>
public class VexoVFXSpawner : Component
{
    public GameObject? VfxPrefab;
    public GameObject? BombPrefab;
    public Transform? AnchorPoint;
    public float TimeToBomb;
    public Transform[] BombAnchors = [];

    public void SpawnVFX()
    {
        if (AnchorPoint.Exists())
            SceneHelper.Duplicate(VfxPrefab, AnchorPoint.Position)?.Transform.SetParent(Transform.Parent?.Parent);
        StartRoutine(DropBomb());
    }

    private IEnumerator DropBomb()
    {
        yield return new WaitForSeconds(TimeToBomb);
        // Without places there is neither bomb nor sound.
        if (BombAnchors.Length == 0)
            yield break;
        var anchor = BombAnchors[Chance.Range(0, BombAnchors.Length)];
        SceneHelper.Duplicate(BombPrefab, anchor.Position)?.Transform.SetParent(anchor);
        if (anchor.GetComponent<ActivateBombSmoke>() is { } smoke && smoke.CheckSmoke())
            smoke.ActiveSmoke();
        Jukebox.InstNoCreate?.PlaySFX("SFX_bombExplode", Chance.Range(0.65f, 1.15f));
    }
}

public class ActivateBombSmoke : Component
{
    public GameObject? SmokeFire;

    /// <summary>Whether there is smoke that could still be lit.</summary>
    public bool CheckSmoke() => SmokeFire.Exists() && !SmokeFire.ActiveSelf;

    public void ActiveSmoke() => SmokeFire.OrNull()?.SetActive(true);

    /// <summary>
    /// Smoke starts switched off, so that CheckSmoke lets the first bomb light it.
    /// </summary>
    protected override void OnFirstStep() => SmokeFire.OrNull()?.SetActive(false);
}
