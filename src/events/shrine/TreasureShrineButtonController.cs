/// <summary>The way to the shrine, in the panel of the free coins.</summary>
public class TreasureShrineButtonController : Component
{
    public FreeCoinsUIController? freeCoinsCtrl;
    public Label? jackpotAmount;
    public Label? numMedallions;
    public GameObject? redBadge;
    public UrlToUIImage? tsIcon;

    private Sprite? tsIconOriginalSprite;

    public static TreasureShrineButtonController? Inst => Sole<TreasureShrineButtonController>.Inst;

    public void UpdateButtonInfo()
    {
        var shrine = TreasureShrineCfgDB.Inst;
        if (!shrine.TREASURE_SHRINE_ENABLED)
            return;
        numMedallions!.Text = "!";
        InlinePicText.DrawLocalizedText(jackpotAmount, shrine.GetJackpotAmount());
        SetIconImage(shrine.GetTreasureShrineImage());
        redBadge!.SetActive(shrine.AvailableMedallions > 0);
        if (shrine.TREASURE_SHRINE_LIKE_ENABLED)
            TreasureShrineNetwork.Inst.GetLastWinner((winner, error) =>
            {
                if (this.Exists() && error == null && winner != null && !TreasureShrineSyncData.Inst.IsAlreadyLiked(winner.id))
                    redBadge.SetActive(true);
            });
    }

    /// <summary>Wired to the button.</summary>
    public void OnClicked()
    {
        UIAnalyticHelper.SendLegacyUIEvent(TreasureShrineMachine.ReportAction, "btn_clicked", value_int: TreasureShrineCfgDB.Inst.AvailableMedallions);
        Sole<TreasureShrineUIController>.Use(screen =>
        {
            freeCoinsCtrl!.Hide();
            screen!.TryShow();
        });
    }

    protected override void OnCreated()
    {
        if (Sole<TreasureShrineButtonController>.Claim(this))
            redBadge!.SetActive(false);
        tsIconOriginalSprite = tsIcon!.ImageUI!.Sprite;
    }

    protected override void OnEnabled() => UpdateButtonInfo();

    protected override void OnDestroyed() => Sole<TreasureShrineButtonController>.Leave(this);

    private void SetIconImage(string? address)
    {
        if (string.IsNullOrEmpty(address))
            tsIcon!.ImageUI!.Sprite = tsIconOriginalSprite;
        else
            tsIcon!.DownloadImage(address);
    }
}
