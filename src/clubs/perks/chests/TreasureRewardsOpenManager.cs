/// <summary>What the chest of a perk holds. Each showing has a dialog of its own.</summary>
public class TreasureRewardsOpenManager : UIBaseModalDialogController
{
    public Image? chestImg;
    public Label? cardNumTxt;
    public Label? valueTxt;
    public Label? titleTxt;

    public PerkModel? Perk { get; set; }

    public static GiftBoxCfg? ChestOf(PerkModel? perk) => perk?.GetCfg() is { } definition ? GiftBoxDBCfg.Inst?.GetGiftBoxById(definition.giftboxId) : null;

    /// <summary>Wired to the close button.</summary>
    public void OnCloseClicked() => Hide();

    protected override void OnCreated()
    {
        base.OnCreated();
        ModalDialogType = DialogType.SUB_DIALOG;
        MainCanvas?.WorldCamera = Camera.Main;
    }

    protected override void OnDidStartShow()
    {
        base.OnDidStartShow();
        if (ChestOf(Perk) is not { } chest)
            return;
        titleTxt!.Text = Text.Inst.TranslateIfContains($"{chest.giftboxType}");
        cardNumTxt!.Text = Range(chest.amountMin, chest.amountMax);
        valueTxt!.Text = Range(chest.minValue, chest.maxValue);
        chestImg!.Sprite = GiftBoxRewardData.Inst.OrNull()?.GetGiftboxImage(chest.giftboxType);
    }

    protected override void OnDidFinishHide()
    {
        base.OnDidFinishHide();
        Destroy(GameObject);
    }

    private static string Range(long least, long most) => least == most ? $"{most:n0}" : $"{least:n0} - {most:n0}";
}
