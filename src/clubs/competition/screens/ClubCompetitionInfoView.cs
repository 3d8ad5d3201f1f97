/// <summary>Explains the competition: how many members a club needs, and what lies how deep.</summary>
[CanUnloadPrefabInstance]
public class ClubCompetitionInfoView : UIBaseModalDialogController
{
    public Label? qualificationTxt;

    /// <summary>One for each step, the shallowest first.</summary>
    public Label[] maxDepthTiers = [];
    public Label[] goldRewardTiers = [];

    protected override string BackButtonContext => "ClubCompetitionInfo";

    public static void LoadAndCall(Action<ClubCompetitionInfoView?>? action, bool callOnFailure, bool activityIndicator) =>
        Sole<ClubCompetitionInfoView>.Use(action, callOnFailure, activityIndicator);

    protected override void OnCreated()
    {
        if (!Sole<ClubCompetitionInfoView>.Claim(this))
            return;
        base.OnCreated();
        MainCanvas?.WorldCamera = Camera.Main;
    }

    protected override void OnDestroyed()
    {
        Sole<ClubCompetitionInfoView>.Leave(this);
        base.OnDestroyed();
    }

    protected override void OnDidStartShow()
    {
        base.OnDidStartShow();
        var competition = Services.Of<IClubCompetitionUIManager>();
        qualificationTxt!.Text = Text.Inst.TranslateIfContains("cc_info_qualify_text", [$"{competition.NumMembersRequiredForClubToQualify()}"]);
        foreach (var tier in Services.Of<IClubCompetitionHelpService>().GetHelpInfoOnTiers(competition.GetClubCompetition()?.EventId()))
            (maxDepthTiers[tier.depthTier - 1].Text, goldRewardTiers[tier.depthTier - 1].Text) = ($"{tier.maxDepth}", $"{tier.goldReward}");
    }
}
