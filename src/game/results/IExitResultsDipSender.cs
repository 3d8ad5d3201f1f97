using static LorvaneActiveGameInfo;

/// <summary>Offers a campaign's pop-up when the results are left.</summary>
public interface IExitResultsDipSender
{
    DIPSCampaign.DipsHandle? TriggerExitResultsDip(LorvaneGameType gameType, bool wonLastGame);
}
