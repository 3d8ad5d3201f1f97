/// <summary>A club in a list.</summary>
public class ClubEntryV2Data
{
    public ClubModel? club;

    /// <summary>What it has filled in the running event.</summary>
    public ClubPerksModel? perks;

    /// <summary>−1 and 0 mean none.</summary>
    public int rank = -1;

    public string noRankText = "";
    public string context = "";
    public string sub_context = "";

    public ClubEntryV2Data()
    {
    }

    public ClubEntryV2Data(ClubModel? club, ClubPerksModel? perks, int rank, string noRankText, string context, string sub_context)
    {
        (this.club, this.perks, this.rank) = (club, perks, rank);
        (this.noRankText, this.context, this.sub_context) = (noRankText, context, sub_context);
    }

    public ClubEntryV2Data(ClubPerkRankModel rank) => (club, perks, this.rank) = (rank.club, rank.perk, rank.rank);
}
