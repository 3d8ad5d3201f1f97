using Microsoft.Data.Sqlite;
using Server;

namespace Tests;

/// <summary>What may lie in the backend's folder when it starts.</summary>
public sealed class StoreFileTests : IDisposable
{
    private readonly BackendFixture game = new();

    public enum Damage
    {
        None,
        NoDatabase,
        LostHalf,
        LostPage,
        Folder,
        NewerVersion,
        OtherProgram,
    }

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(Damage.None, true)]
    [InlineData(Damage.NoDatabase, false)]
    [InlineData(Damage.LostHalf, false)]
    [InlineData(Damage.LostPage, false)]
    [InlineData(Damage.Folder, false)]
    [InlineData(Damage.NewerVersion, false)]
    [InlineData(Damage.OtherProgram, false)]
    public void AStoreThatCannotBeUsedMakesWay(Damage damage, bool isKept)
    {
        var hashedUuid = game.SignUp()["hashedUUID"];
        // The fixture's own store closes before anything happens to the copy, which then is one whole file.
        var folder = game.CopyData();
        var file = Path.Combine(folder, "backend.db");
        using (new Backend(new BackendOptions { DataFolder = folder }))
        {
        }
        Spoil(file, damage);

        game.Restart(folder);

        Assert.Equal(isKept ? 1 : 0, game.Get($"player/v2?hashedUUID={hashedUuid}").AsArray().Count);
        Assert.Equal(!isKept, Path.Exists(file + ".damaged"));
        game.SignUp();
    }

    [Fact]
    public void OtherFilesKeepNobodyFromAnAnswer()
    {
        var folder = game.CopyData();
        File.Delete(Path.Combine(folder, "requests.log"));
        Directory.CreateDirectory(Path.Combine(folder, "requests.log"));
        File.Delete(Path.Combine(folder, "keys.json"));
        Directory.CreateDirectory(Path.Combine(folder, "keys.json"));
        game.Restart(folder);
        game.SignUp();
    }

    private static void Spoil(string file, Damage damage)
    {
        var content = File.ReadAllBytes(file);
        switch (damage)
        {
            case Damage.NoDatabase:
                File.WriteAllText(file, "no database");
                break;
            case Damage.LostHalf:
                File.WriteAllBytes(file, content[..(content.Length / 2)]);
                break;
            case Damage.LostPage:
                content.AsSpan(4096, 4096).Fill(7);
                File.WriteAllBytes(file, content);
                break;
            case Damage.Folder:
                File.Delete(file);
                Directory.CreateDirectory(Path.Combine(file, "inside"));
                break;
            case Damage.NewerVersion:
                Change(file, "update schema set steps = 1000");
                break;
            case Damage.OtherProgram:
                File.Delete(file);
                Change(file, "create table schema (version text)");
                break;
        }
    }

    private static void Change(string file, string sql)
    {
        using var connection = new SqliteConnection($"Data Source={file};Pooling=False");
        connection.Open();
        using var command = connection.CreateCommand();
        command.CommandText = sql;
        command.ExecuteNonQuery();
    }
}
