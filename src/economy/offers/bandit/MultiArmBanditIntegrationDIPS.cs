/// <summary>Campaigns of which the server chooses one for each player.</summary>
[NotBuilt]
public static partial class MultiArmBanditIntegrationDIPS
{
    public static bool CampaignIsAMultiArmBandit(DIPSCampaign? campaign) => false;

    public static bool MultiArmBanditCampaignShouldNotBeServedDirectly(DIPSCampaign campaign) => false;

    public static DIPSCampaign MultiArmBanditChosenCampaign(DIPSCampaign campaign) => campaign;

    public static void OfferImpression(DIPSCampaignInstanceData campaignInstance)
    {
    }

    public static void OfferAccepted(DIPSCampaignInstanceData campaignInstance)
    {
    }
}
