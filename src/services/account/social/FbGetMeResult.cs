/*
 * Turns the answer to the profile request into plain strings, once, in the constructor. Each value
 * goes through Write, which makes a missing key or a null into an empty string, so readers such as
 * FacebookLogin can compare without null checks.
 */
using System.Globalization;

/// <summary>What the social network tells of its user. Everything is text, as it goes into events, and empty where it told nothing.</summary>
public sealed class FbGetMeResult
{
    public FbGetMeResult(IReadOnlyDictionary<string, object?> values)
    {
        // Null if the key is missing or holds no dictionary, and both ages are then empty. With
        // only min = 21, minAge is "21" and maxAge is "".
        var ages = values.GetValueOrDefault("age_range") as IReadOnlyDictionary<string, object?>;
        (id, name, firstName, lastName) = (Text("id"), Text("name"), Text("first_name"), Text("last_name"));
        (email, gender, locale, timezone) = (Text("email"), Text("gender"), Text("locale"), Text("timezone"));
        (updatedTime, verified) = (Text("updated_time"), Text("verified"));
        (minAge, maxAge) = (Write(ages?.GetValueOrDefault("min")), Write(ages?.GetValueOrDefault("max")));

        string Text(string key) => Write(values.GetValueOrDefault(key));
    }

    public string id { get; }

    public string name { get; }

    public string firstName { get; }

    public string lastName { get; }

    public string email { get; }

    public string gender { get; }

    public string locale { get; }

    public string timezone { get; }

    public string updatedTime { get; }

    public string verified { get; }

    public string minAge { get; }

    public string maxAge { get; }

    /// <summary>
    /// The invariant culture keeps numbers alike on all machines: 5.5 becomes "5.5", not "5,5".
    /// </summary>
    private static string Write(object? value) => Convert.ToString(value, CultureInfo.InvariantCulture) ?? "";
}
