/// <summary>Somebody who sails along, in a list.</summary>
public interface IClubRaceMemberListItemView
{
    Transform Transform { get; }

    void Init(string playerName, string picId, string fbId, float travelPoints, float defensePoints, int rank, bool qualified, float attackPoints);
}
