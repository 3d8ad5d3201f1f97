using System.Globalization;

/// <summary>
/// The account that a device makes for a guest, out of a seed of its own. Whoever knows the name can work out the rest, and support finds players
/// by it, so no login may accept it.
/// </summary>
public static class GuestHelpers
{
    private const string MailDomain = "noreply.lorvane.example";
    private const int SeedShift = 7;
    private const int MostDigits = 16;

    private static string Prefix => Locator.Inst.GetRequiredService<IVexoAppInfo>().GuestUserPrefix;

    public static bool IsGuestUser(string? userName) => userName?.StartsWith(Prefix, StringComparison.Ordinal) == true;

    /// <summary>All are empty where the device has no seed, as is usual on a desktop.</summary>
    public static void GetGuestUserData(out string userName, out string password, out string email)
    {
        var token = GetMungeResult(PlayerNetwork.GuestModeSeed);
        (userName, password, email) = token == "" ? ("", "", "") : ($"{Prefix}_{token}", GetMungeResult(token), $"{token}_@{MailDomain}");
    }

    /// <summary>Shifts each digit by its place in the seed, which is written in pairs with a mark between them.</summary>
    private static string GetMungeResult(string seed)
    {
        var digits = seed.Where(char.IsAsciiHexDigit).Take(MostDigits).ToArray();
        return string.Concat(digits.Select((digit, place) =>
            $"{(int.Parse([digit], NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture) + SeedShift + digits.Length + place + place / 2) % 16:X}"));
    }
}
