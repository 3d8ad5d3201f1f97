/// <summary>Who may join a club.</summary>
public enum ClubType
{
    public_club = 0,
    invite_only = 1,
}
