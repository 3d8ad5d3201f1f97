/// <summary>How somebody whose club has given his place away gets into a club again. Reported by its number.</summary>
public enum WayBack
{
    Rejoin = 0,
    FindNew = 1,
    Ask = 2,
}
