using System.Collections;

/// <summary>How far a perk is filled, with the chest that waits at its end.</summary>
public class PerkMeterUIController : Component
{
    private const float SecondsToFill = 1;

    public Slider? bar;
    public Label? number;

    [OptionalReference]
    public GameObject? glowTipGo;

    [OptionalReference]
    public Image? treasureChestImg;

    [OptionalReference]
    public GameObject? checkmarkImg;
    public Image? meterImgUI;
    public Color disabledMeterColor;
    public Color activeMeterColor;

    [NotStored]
    public PerkCfgData? perkCfg;

    private float curCharge;
    private CoroutineHandle? filling;

    public float GetCurCharge() => curCharge;

    public void ResetBar()
    {
        filling?.Stop();
        SetProgress(0);
    }

    public void Setup(float progress, bool volcanoErupted, PerkCfgData? perkCfg, bool animate)
    {
        // What was filled before the game stays filled.
        var from = perkCfg == this.perkCfg ? Math.Min(curCharge, progress) : 0;
        (curCharge, this.perkCfg) = (progress, perkCfg);
        meterImgUI!.Color = volcanoErupted ? disabledMeterColor : activeMeterColor;
        if (treasureChestImg.Exists() && GiftBoxDBCfg.Inst?.GetGiftBoxById(perkCfg?.giftboxId) is { } chest)
            treasureChestImg.Sprite = GiftBoxRewardData.Inst.OrNull()?.GetGiftboxImage(chest.giftboxType);
        filling?.Stop();
        glowTipGo.OrNull()?.SetActive(false);
        if (animate)
            filling = UpdateMgr.Inst.StartSequence(GameObject, DoFill(from));
        else
            SetProgress(progress);
    }

    public void SetProgress(float progress)
    {
        bar!.Value = Math.Clamp(progress, 0, 1);
        number!.Text = perkCfg == null ? "" : $"{MathF.Round(perkCfg.max * Math.Min(progress, 1)):n0}/{perkCfg.max:n0}";
        checkmarkImg.OrNull()?.SetActive(progress >= 1);
    }

    private IEnumerator DoFill(float from)
    {
        glowTipGo.OrNull()?.SetActive(true);
        for (var time = 0f; time < SecondsToFill; time += Clock.Delta)
        {
            SetProgress(from + (curCharge - from) * time / SecondsToFill);
            yield return null;
        }
        SetProgress(curCharge);
        glowTipGo.OrNull()?.SetActive(false);
    }
}
