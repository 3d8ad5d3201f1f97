/*
 * Leads a crop from its first tap to its payment. OnFirstStep enters it by its object's name in a
 * count that outlives the scene; OnCropClicked then starts Grow, or Collect once it is grown. The
 * button is off while the crop grows and stays off after the harvest, until OnFirstStep runs for a
 * new instance. Crops of the same name share one count and one limit.
 */
using System.Collections;

/// <summary>A crop that grows at the first tap and pays a few coins at the second; how often is remembered until the program ends.</summary>
public class CropInteractibleController : Component
{
    private const float GrowSeconds = 4.5f;
    private const float CollectSeconds = 1.5f;

    public TokenFlyOver? tokenFlyOver;
    public BetterButton? button;
    public bool isCropGrown;
    public string growCropString = "farmland_transition_01";
    public string clearCropString = "farmland_collect";

    private Animator? cropAnimator;

    private static Dictionary<string, int> Collected => PlayfieldDataDB.island29CropsCountMap;

    public void OnCropClicked()
    {
        // A crop that isn't entered yet ignores taps, as does one that has reached its limit.
        if (!Collected.TryGetValue(GameObject.Name, out var count) || count >= PlayfieldDataDB.ISLAND29_MAX_CROP_COLLECTS)
            return;
        SetInteractable(false);
        UpdateMgr.Inst.StartSequence(isCropGrown ? Collect() : Grow());
    }

    protected override void OnFirstStep()
    {
        cropAnimator = GetComponentInChildren<Animator>(true);
        SetInteractable(true);
        isCropGrown = false;
        // TryAdd fails for a name that is already known, so only a crop seen before can be shown
        // as used up.
        if (!Collected.TryAdd(GameObject.Name, 0) && Collected[GameObject.Name] >= PlayfieldDataDB.ISLAND29_MAX_CROP_COLLECTS)
            Play("farmland_collect_idle");
    }

    private IEnumerator Grow()
    {
        Play(growCropString);
        yield return GrowSeconds;
        isCropGrown = true;
        SetInteractable(true);
    }

    /// <summary>Paid even if the player has left the island meanwhile.</summary>
    private IEnumerator Collect()
    {
        // Read before the wait, because the object may be gone when the payment is due.
        var crop = GameObject.Name;
        Play(clearCropString);
        yield return CollectSeconds;
        PlayerData.GetPlayerData().ChangeCoins(new StandardTokenAdjustment(PlayfieldDataDB.ISLAND29_CROP_COIN_REWARD, "Islan_29_Crop_Collect"),
            flush: true, withAnim: true, withSFX: true, isPurchased: false, noFlushLocalSave: false);
        Collected[crop]++;
    }

    private void Play(string state) => cropAnimator.OrNull()?.Play(state);

    private void SetInteractable(bool on)
    {
        if (button.Exists())
            button.Interactable = on;
    }
}
