/*
 * Gets the name of the device's guest account and works a guest name back into the seed it came
 * from. GetGuestUsername asks the platform helper while guest mode is switched on for a moment.
 * CalculateGuestSeed is separate arithmetic on the name's hexadecimal digits, and Wrapper offers
 * the first of the two as a service.
 */
using System.Globalization;

public interface IGuestUtil
{
    string GetGuestUsername();
}

/// <summary>The guest's account that the device itself makes, by a seed of its own.</summary>
public static class GuestUtil
{
    private const int SeedShift = 7;

    /// <summary>Empty where the device has none.</summary>
    public static string GetGuestUsername()
    {
        try
        {
            if (VexoApplication.Instance == null)
                throw new InvalidOperationException("VexoApplication not yet created");
            var native = Locator.Inst.GetRequiredService<INativeInterface>();
            // The helper is asked in guest mode, so the former setting is kept and put back in the
            // finally block, even if the helper throws.
            var wasGuestMode = native.GuestModeEnabled;
            native.GuestModeEnabled = true;
            try
            {
                GuestHelpers.GetGuestUserData(out var userName, out _, out _);
                return userName;
            }
            finally
            {
                native.GuestModeEnabled = wasGuestMode;
            }
        }
        catch (Exception exception)
        {
            Log.Error("failed to get guest user data " + exception.Message);
            return "";
        }
    }

    /// <summary>The seed that a guest's name was made of, or null if it is no guest's name.</summary>
    public static string? CalculateGuestSeed(string guestUserName)
    {
        var prefix = Locator.Inst.GetRequiredService<IVexoAppInfo>().GuestUserPrefix + "_";
        // The rest must be 1 to 16 hexadecimal digits: an empty rest, a sign, a space or a number
        // too large for 64 bits gives null.
        if (!guestUserName.StartsWith(prefix, StringComparison.Ordinal)
            || !ulong.TryParse(guestUserName.AsSpan(prefix.Length), NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var number))
            return null;
        var count = guestUserName.Length - prefix.Length;
        if (count % 2 != 0)
            number >>= 4;
        // Leaves room for a colon after each pair but the last: 4 digits need 4 + 1 = 5
        // characters, 12 need 12 + 5 = 17.
        var seed = new char[count + (count - 1) / 2];
        for (var position = seed.Length - 1; position >= 0; position--)
        {
            if (position % 3 == 2)
            {
                seed[position] = ':';
                continue;
            }
            // Works from the end, as the lowest four bits hold the last digit. With 4 digits,
            // position 4 has the shift (7 + 4 + 4) % 16 = 15; a digit 3 gives 3 − 15 = −12, and
            // adding 16 makes it 4. Without that addition the index could be negative.
            var digit = (int)(number & 15) - (SeedShift + count + position) % 16;
            seed[position] = "0123456789ABCDEF"[(digit + 16) % 16];
            number >>= 4;
        }
        return new string(seed);
    }

    public sealed class Wrapper : IGuestUtil
    {
        public string GetGuestUsername() => GuestUtil.GetGuestUsername();
    }
}
