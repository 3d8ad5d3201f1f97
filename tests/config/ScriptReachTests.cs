using System.Diagnostics;
using System.Net;
using System.Reflection;

namespace Tests.Config;

public sealed class ScriptReachTests
{
    /// <summary>Of these, what does no harm.</summary>
    private static readonly Type[] Harmless = [typeof(Path), typeof(MemoryStream), typeof(StreamReader), typeof(WebException), typeof(HttpStatusCode)];

    /// <summary>These read one file of the content, whoever calls them.</summary>
    private static readonly Type[] Faithful = [typeof(Jukebox)];

    /// <summary>Whoever writes a class that opens files or lines adds it to the list there, or keeps paths and addresses out of its callers' hands.</summary>
    [Fact]
    public void NoTypeThatScriptsReachLeadsOutOfTheGame()
    {
        var found = typeof(Lorvane).Assembly.GetTypes().Where(static type => !type.IsNested && ScriptReach.Allows(type)).Except(Faithful)
            .SelectMany(static type => CodeReader.MembersUsedBy(type).Where(LeadsOut).Select(member => $"{type.FullName} uses {member.DeclaringType}.{member.Name}"));
        Assert.Empty(found.Distinct());
    }

    private static bool LeadsOut(MemberInfo member)
    {
        if ((member as Type ?? member.DeclaringType) is not { Namespace: { } space } type || type.IsAssignableTo(typeof(Exception)) || Harmless.Contains(type))
            return false;
        return type == typeof(SafeFile) || type == typeof(Process) || type == typeof(Assembly) || type == typeof(Activator) && member.Name == nameof(Activator.CreateInstanceFrom)
            || type == typeof(Resources) && member.Name.StartsWith("Read", StringComparison.Ordinal)
            || space == "System.IO" && type != typeof(Stream) && type != typeof(TextReader) || space.StartsWith("System.Net", StringComparison.Ordinal);
    }
}
