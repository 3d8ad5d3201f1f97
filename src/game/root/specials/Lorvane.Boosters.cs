using System.Collections;

/// <summary>The booster that makes red stars count more.</summary>
public partial class Lorvane
{
    public void OnClickRedStarBooster(Dispatcher sender) => StartBuyRedStarBooster();

    public void StartBuyRedStarBooster() => UpdateMgr.Inst.StartSequence(DoBuyRedStarBooster());

    /// <summary>Its time is counted by the server's clock, so that has to be known first.</summary>
    public IEnumerator DoBuyRedStarBooster()
    {
        Tell("booster_clicked");
        if (!CurrentTime.IsSynched())
        {
            Tell("synctime_fixing");
            if (!CurrentTime.Inst.IsReady)
                yield return DisplaySpinnerAndWaitForCurrentTimeSync();
            if (!CurrentTime.IsSynched())
            {
                Tell("synctime_failed");
                yield break;
            }
            Tell("synctime_fixed");
        }
        if (LorvaneUpsellRedStarBoosterDialog.Inst is { } dialog && dialog.Exists())
            yield return dialog.BuyRedStarBooster();

        static void Tell(string what) => UIAnalyticHelper.SendLegacyUIEvent("red_star_booster_dialog", what, "", "", "");
    }
}
