/// <summary>The volcano in the club's home, with a stone for each perk. A touch shows them all.</summary>
public class ClubPerksView : Component
{
    public PerkStoneView[] stones = [];
    public VolcanoUI? volcano;
    public VolcanoMeterUIController? volcanoMeterUIController;

    /// <summary>How many tributes the erupted volcano still wants.</summary>
    public GameObject? tributeNeededBoardGO;
    public Label? tributedNeededNumTextUI;

    private ClubsOperationManager? clubs;

    /// <summary>Wired to volcano and stones.</summary>
    public void OnPerksButtonClicked() => ClubPerkIslandUIController.LoadAndCall(static island => island.OrNull()?.Show());

    protected override void OnEnabled()
    {
        clubs = ClubsOperationManager.Inst;
        clubs.onClubPerksSynced += SetPerkState;
        SetPerkState(clubs.GetCurrentPerkWithoutNetworkCall());
    }

    protected override void OnDisabled() => clubs?.onClubPerksSynced -= SetPerkState;

    private void SetPerkState(ClubPerksModel? perks)
    {
        var isErupted = perks?.IsVolcanoErupted() == true;
        volcano!.SetState(perks, true);
        volcanoMeterUIController!.Setup(isErupted ? 1 : perks?.VolcanoProgressInPercentage ?? 0);
        tributeNeededBoardGO!.SetActive(isErupted);
        if (isErupted)
            tributedNeededNumTextUI!.Text = $"{perks!.volcanoCoolDownCounter}/{perks.volcanoSetting.volcanoCoolDownMax}";
        var next = perks?.GetNextHelpPerkId();
        for (var i = 0; i < stones.Length; i++)
            stones[i].Show(perks, perks?.perksInfo?.ElementAtOrDefault(i), next, isErupted);
    }
}
