using System.Globalization;
using Microsoft.Data.Sqlite;

namespace Server;

/// <summary>
/// The backend's database. Statements are interpolated strings whose values travel as parameters, never as text.
/// </summary>
public sealed class Store : IDisposable
{
    // What SQLite calls damaged.
    private const int Corrupt = 11;
    private const int NoDatabase = 26;

    private const string CopyEnding = ".copy";

    private readonly SqliteConnection connection;
    private readonly Dictionary<string, SqliteCommand> prepared = [];

    private Store(string file)
    {
        connection = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = file, Pooling = false }.ToString());
        connection.Open();
    }

    /// <summary>
    /// A damaged file is kept aside, and the copy of the last visit takes its place; without one the game brings its player along into an empty store.
    /// Whatever else is wrong with the file is for the player to hear, and changes nothing.
    /// </summary>
    /// <param name="schemas">The steps that make the tables of each area.</param>
    public static Store Open(string file, IReadOnlyList<(string Area, IReadOnlyList<string> Steps)> schemas)
    {
        if (!Path.Exists(file) && File.Exists(file + CopyEnding)) File.Move(file + CopyEnding, file);
        var isNew = !Path.Exists(file);
        try
        {
            var store = OpenExisting(file, schemas);
            store.KeepCopy();
            return store;
        }
        catch (SqliteException error) when (error.SqliteErrorCode is Corrupt or NoDatabase && !isNew)
        {
            Aside.Keep(file, "-wal", "-shm", "-journal");
            return Open(file, schemas);
        }
    }

    private static Store OpenExisting(string file, IReadOnlyList<(string Area, IReadOnlyList<string> Steps)> schemas)
    {
        var store = new Store(file);
        try
        {
            store.MakeReady();
            foreach (var (area, steps) in schemas) store.Migrate(area, steps);
            return store;
        }
        catch
        {
            store.Dispose();
            throw;
        }
    }

    private void MakeReady()
    {
        // Another program's file stays as it is.
        if (One<long>($"select count(*) from sqlite_master where name = 'schema'") > 0) One<long>($"select sum(steps) from schema");
        // A reply may leave only after its transaction has reached the disk: the game forgets a coin once it is confirmed.
        Execute("pragma journal_mode = wal; pragma synchronous = full; pragma busy_timeout = 5000; pragma checkpoint_fullfsync = on;");
        if (One<string>($"pragma quick_check(1)") is var flaw && flaw != "ok") throw new SqliteException($"The backend's store is damaged: {flaw}", Corrupt);
        Execute("create table if not exists schema (area text primary key, steps integer not null)");
    }

    /// <summary>Writes all anew into a second file, which takes the place of the last copy when it is whole.</summary>
    public void KeepCopy()
    {
        var copy = connection.DataSource + CopyEnding;
        try
        {
            File.Delete(copy + ".new");
            Run($"vacuum into {copy + ".new"}");
            Replace(copy, copy + ".new");
        }
        catch (Exception error) when (error is SqliteException or IOException or UnauthorizedAccessException)
        {
            // Where there is no room for a second one, the first goes on alone.
        }
    }

    /// <summary>On Windows a virus scanner looks into a new file first, and nobody else gets it meanwhile.</summary>
    private static void Replace(string file, string fresh)
    {
        for (var tries = 1; ; tries++)
            try
            {
                File.Move(fresh, file, true);
                return;
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException && OperatingSystem.IsWindows() && tries < 50)
            {
                Thread.Sleep(20);
            }
    }

    private void Migrate(string area, IReadOnlyList<string> steps)
    {
        var done = (int)One<long>($"select steps from schema where area = {area}");
        if (done == steps.Count) return;
        if (done > steps.Count) throw new InvalidDataException($"The backend's store was written by a newer version of the game ({area}).");
        Transact(() =>
        {
            foreach (var step in steps.Skip(done)) Execute(step);
            return Run($"insert or replace into schema values ({area}, {steps.Count})");
        });
    }

    /// <summary>All of <paramref name="work"/> takes effect, or nothing of it.</summary>
    internal T Transact<T>(Func<T> work)
    {
        Execute("begin immediate");
        try
        {
            var result = work();
            Execute("commit");
            return result;
        }
        catch
        {
            Undo();
            throw;
        }
    }

    /// <summary>Runs a statement and gives the number of rows that it changed.</summary>
    public int Run(FormattableString sql) => Prepare(sql).ExecuteNonQuery();

    /// <summary>The first column of the first row; the type's default when there is none.</summary>
    public T? One<T>(FormattableString sql) => Prepare(sql).ExecuteScalar() is T value ? value : default;

    public List<T> All<T>(FormattableString sql, Func<SqliteDataReader, T> read)
    {
        using var reader = Prepare(sql).ExecuteReader();
        var rows = new List<T>();
        while (reader.Read()) rows.Add(read(reader));
        return rows;
    }

    public void Dispose()
    {
        foreach (var command in prepared.Values) command.Dispose();
        connection.Dispose();
    }

    private SqliteCommand Prepare(FormattableString sql)
    {
        if (!prepared.TryGetValue(sql.Format, out var command))
        {
            command = connection.CreateCommand();
            var names = Enumerable.Range(0, sql.ArgumentCount).Select(i => (object)("$p" + i)).ToArray();
            command.CommandText = string.Format(CultureInfo.InvariantCulture, sql.Format, names);
            foreach (string name in names) command.Parameters.Add(new SqliteParameter { ParameterName = name });
            prepared.Add(sql.Format, command);
        }
        for (var i = 0; i < sql.ArgumentCount; i++) command.Parameters[i].Value = sql.GetArgument(i) ?? DBNull.Value;
        return command;
    }

    private void Undo()
    {
        try
        {
            Execute("rollback");
        }
        catch (SqliteException)
        {
            // A full disk has already ended the transaction, and the first error is the one to report.
        }
    }

    private void Execute(string sql)
    {
        using var command = connection.CreateCommand();
        command.CommandText = sql;
        command.ExecuteNonQuery();
    }
}
