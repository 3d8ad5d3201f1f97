using System.Security.Cryptography;
using System.Text;

/// <summary>The tests that are made with clubs.</summary>
public class ClubABCfg : DataAsset
{
    public ClubABTest[] abTests = [];

    public static ClubABCfg? Inst => LorvaneGlobals.Inst?.clubAbCfg;

    public ClubABTest? GetClubABTest(string name) => Array.Find(abTests, test => test.name == name);

    /// <summary>None for a club that takes no part.</summary>
    public ClubCohort? GetClubCohort(string clubId, string clubAbTestName)
    {
        var test = GetClubABTest(clubAbTestName);
        if (test == null)
            HOKU.Warn("no clubAbTestName: " + clubAbTestName, HOKU.Topic.CLUBS);
        return test?.GetCohortByClubId(clubId);
    }
}

public class ClubCohort
{
    public string name = "";

    /// <summary>Its share of the clubs that take part.</summary>
    public int weight;
}

/// <summary>The cohort follows from the ids of club and test, so every device finds the same one without asking.</summary>
public class ClubABTest
{
    public string name = "";
    public ClubCohort[] cohorts = [];

    /// <summary>So many of a hundred clubs take part.</summary>
    public int enrollmentWeight = 100;

    /// <summary>One of them must hold, if there are any.</summary>
    public Prerequisite[] OrPre = [];

    /// <summary>All of them must hold.</summary>
    public Prerequisite[] AndPre = [];

    public ClubCohort? GetCohortByClubId(string clubId)
    {
        if (!Array.TrueForAll(AndPre, one => one.Holds(clubId)) || OrPre.Length > 0 && !Array.Exists(OrPre, one => one.Holds(clubId))
            || Remainder(name + clubId, 100) >= enrollmentWeight)
            return null;
        var place = Remainder(clubId + name, cohorts.Sum(static cohort => cohort.weight));
        foreach (var cohort in cohorts)
        {
            place -= cohort.weight;
            if (place < 0)
                return cohort;
        }
        return cohorts.FirstOrDefault();
    }

    public ClubCohort? GetCohortByName(string cohortName) => Array.Find(cohorts, cohort => cohort.name == cohortName);

    public static string Md5Sum(string text) => Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(text)));

    private static int Remainder(string text, int count)
    {
        if (count == 0)
            return 0;
        var remainder = Hash(Md5Sum(text)) % count;
        return remainder < 0 ? remainder + count : remainder;
    }

    /// <summary>The platform's own hash differs from run to run.</summary>
    private static int Hash(string text)
    {
        int even = 5381, odd = 5381;
        for (var i = 0; i < text.Length; i++)
            if (i % 2 == 0)
                even = unchecked(even * 33) ^ text[i];
            else
                odd = unchecked(odd * 33) ^ text[i];
        return unchecked(even + odd * 1566083941);
    }

    /// <summary>The club has a certain cohort in another test.</summary>
    public class Prerequisite
    {
        public string abName = "";
        public string cohortName = "";

        public bool Holds(string clubId) => ClubABCfg.Inst?.GetClubABTest(abName)?.GetCohortByClubId(clubId)?.name == cohortName;
    }
}
