/*
 * Starts a backend on folders whose files have been spoiled on purpose. Leave makes a folder with
 * one known player and closes a backend on it properly, Spoil then damages a file in the way
 * Damage names, and the test opens the folder again. A broken database has to be moved aside and
 * replaced by its copy, or by an empty store if the copy is broken too. A database that is merely
 * foreign, newer or a folder must stop the start and stay untouched.
 */
using Microsoft.Data.Sqlite;
using Server;

namespace Tests;

/// <summary>What may lie in the backend's folder when it starts.</summary>
public sealed class StoreFileTests : IDisposable
{
    private readonly BackendFixture game = new();

    /// <summary>
    /// Names what Spoil does to a file. The tests split the values in two: damage that the backend
    /// recovers from, and states that it must refuse to start on.
    /// </summary>
    public enum Damage
    {
        NoDatabase,
        LostHalf,
        LostPage,
        Folder,
        NewerVersion,
        OtherProgram,
        Gone,
    }

    public void Dispose() => game.Dispose();

    /// <param name="hasCopy">Whether the copy of the last visit is whole.</param>
    [Theory]
    [InlineData(Damage.NoDatabase, true)]
    [InlineData(Damage.NoDatabase, false)]
    [InlineData(Damage.LostHalf, true)]
    [InlineData(Damage.LostPage, true)]
    [InlineData(Damage.LostPage, false)]
    [InlineData(Damage.Gone, true)]
    public void ADamagedStoreMakesWayForItsCopy(Damage damage, bool hasCopy)
    {
        var (folder, hashedUuid) = Leave();
        var file = Path.Combine(folder, "backend.db");
        // Occupies the first name for a damaged file, so the backend has to pick the next free one
        // and leave this one alone.
        File.WriteAllText(file + ".damaged", "kept earlier");
        Spoil(file, damage);
        if (!hasCopy) Spoil(file + ".copy", damage);

        game.Restart(folder);

        // One player found means that the copy was restored; none means that the backend began
        // with an empty store.
        Assert.Equal(hasCopy ? 1 : 0, game.Get($"player/v2?hashedUUID={hashedUuid}").AsArray().Count);
        Assert.Equal("kept earlier", File.ReadAllText(file + ".damaged"));
        // A missing file leaves nothing to move aside. With a broken database the number 2 is
        // taken, and a broken copy then takes 3.
        Assert.Equal(damage != Damage.Gone, Path.Exists(file + ".damaged2"));
        Assert.Equal(!hasCopy, Path.Exists(file + ".damaged3"));
        // Whatever was restored, the store must still accept a new player.
        game.SignUp();
    }

    [Theory]
    [InlineData(Damage.Folder)]
    [InlineData(Damage.NewerVersion)]
    [InlineData(Damage.OtherProgram)]
    public void WhatIsNotDamagedStaysAsItIs(Damage damage)
    {
        var folder = Leave().Folder;
        Spoil(Path.Combine(folder, "backend.db"), damage);
        var before = Content();
        Assert.ThrowsAny<Exception>(() => new Backend(new BackendOptions { DataFolder = folder }));
        Assert.Equal(before, Content());

        // Lists names with SHA-256 hashes, sorted because the order of directory entries isn't
        // guaranteed. The -shm and -wal files are left out since SQLite may create or change them
        // just by opening a database. A folder counts by its name with an empty hash.
        string[] Content() => [.. Directory.GetFileSystemEntries(folder, "backend.db*").Where(static path => !path.EndsWith("-shm") && !path.EndsWith("-wal")).Order()
            .Select(static path => $"{Path.GetFileName(path)} {(File.Exists(path) ? Convert.ToHexString(System.Security.Cryptography.SHA256.HashData(File.ReadAllBytes(path))) : "")}")];
    }

    [Fact]
    public void OtherFilesKeepNobodyFromAnAnswer()
    {
        var folder = game.CopyData();
        File.Delete(Path.Combine(folder, "requests.log"));
        // A folder of the same name makes opening the log as a file fail; keys.json gets the same
        // treatment below. The backend still has to start and sign up a player.
        Directory.CreateDirectory(Path.Combine(folder, "requests.log"));
        File.Delete(Path.Combine(folder, "keys.json"));
        Directory.CreateDirectory(Path.Combine(folder, "keys.json"));
        game.Restart(folder);
        game.SignUp();
    }

    /// <summary>A player's folder after an ordinary end.</summary>
    private (string Folder, string HashedUuid) Leave()
    {
        var hashedUuid = (string)game.SignUp()["hashedUUID"]!;
        var folder = game.CopyData();
        // Opening and disposing a backend once gives the folder its ordinary end. The tests rely
        // on backend.db.copy being there afterwards, because Spoil reads it.
        using (new Backend(new BackendOptions { DataFolder = folder }))
        {
        }
        return (folder, hashedUuid);
    }

    private static void Spoil(string file, Damage damage)
    {
        // Read before the switch for every kind of damage, so the file must exist even where it is
        // only deleted.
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
                // Overwrites bytes 4096 to 8191 and leaves the SQLite header at the start whole,
                // so the file still looks like a database. A file shorter than 8192 bytes would
                // throw here.
                content.AsSpan(4096, 4096).Fill(7);
                File.WriteAllBytes(file, content);
                break;
            case Damage.Folder:
                File.Delete(file);
                // The folder inside keeps it from being empty, so a plain delete without recursion
                // can't remove it.
                Directory.CreateDirectory(Path.Combine(file, "inside"));
                break;
            case Damage.NewerVersion:
                Change(file, "update schema set steps = 1000");
                break;
            case Damage.Gone:
                File.Delete(file);
                break;
            case Damage.OtherProgram:
                File.Delete(file);
                // SQLite creates the deleted file anew: a sound database with a table named
                // schema, but with a text column instead of the steps that the backend's own table
                // has.
                Change(file, "create table schema (version text)");
                break;
        }
    }

    private static void Change(string file, string sql)
    {
        // Without pooling, disposing the connection really closes the file, so it can be read,
        // hashed or moved right afterwards.
        using var connection = new SqliteConnection($"Data Source={file};Pooling=False");
        connection.Open();
        using var command = connection.CreateCommand();
        command.CommandText = sql;
        command.ExecuteNonQuery();
    }
}
