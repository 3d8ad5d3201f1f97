/*
 * Turns the player's id, with the device token where there is one, into text for native calls;
 * both encoders start from ToString, so a change there alters what each of them sends.
 */
using System.Text;
using Halcyra.Utils.Json;

namespace Brontal.Ads;

/// <summary>Who plays, as far as the networks are told.</summary>
internal sealed record UserInfo(string UserId, string? DeviceToken)
{
    private const string Base32 = "ABCDEFGHIJKLMNOPQRSTUVWXYZ234567";

    public override string ToString() => DeviceToken == null ? UserId : JsonText.Write(new { u = UserId, d = DeviceToken });

    public string ToBase64() => Convert.ToBase64String(Encoding.UTF8.GetBytes(ToString()));

    /// <summary>Five bits a letter, in groups of eight letters.</summary>
    public string ToBase32()
    {
        var (text, bits, count) = (new StringBuilder(), 0, 0);
        // At most 4 bits are left over from the byte before, so 12 bits are enough to hold them
        // and the next 8.
        foreach (var part in Encoding.UTF8.GetBytes(ToString()))
        {
            (bits, count) = (((bits << 8) | part) & 0xFFF, count + 8);
            for (; count >= 5; count -= 5)
                text.Append(Base32[(bits >> (count - 5)) & 31]);
        }
        // Leftover bits are filled up with zeros on the right: "f" gives M, then Y from its last
        // three bits, and six signs of padding.
        if (count > 0)
            text.Append(Base32[(bits << (5 - count)) & 31]);
        return text.Append('=', -text.Length & 7).ToString();
    }
}
