public interface IClubPerksController
{
    bool AreTributesAvailableForFindButton();
}

/// <summary>What quests ask the club's home about perks.</summary>
public sealed class ClubPerksController(IClubPerkTributeManager tributes) : IClubPerksController
{
    public bool AreTributesAvailableForFindButton() => tributes.NextTributeLocation != null;
}
