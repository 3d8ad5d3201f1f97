namespace Halcyra.Helpshift;

/// <summary>Names the version of the customer-support kit that support conversations report.</summary>
public static class HelpshiftService
{
    public static readonly Version HelpShiftVersion = new(10, 2, 3);
}
