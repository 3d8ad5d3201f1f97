using System.Globalization;
using Microsoft.Data.Sqlite;

namespace Server;

/// <summary>
/// The backend's database. Statements are interpolated strings whose values travel as parameters, never as text.
/// </summary>
public sealed class Store : IDisposable
{
    // What passes, or what another file would meet too.
    private const int Busy = 5;
    private const int Locked = 6;
    private const int OutOfMemory = 7;
    private const int Unreachable = 10;
    private const int Full = 13;

    private readonly SqliteConnection connection;
    private readonly Dictionary<string, SqliteCommand> prepared = [];

    private Store(string file)
    {
        connection = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = file, Pooling = false }.ToString());
        connection.Open();
    }

    /// <summary>A file that no store can be made of is kept aside. The game brings its player along into the new one.</summary>
    /// <param name="schemas">The steps that make the tables of each area.</param>
    public static Store Open(string file, IReadOnlyList<(string Area, IReadOnlyList<string> Steps)> schemas)
    {
        try
        {
            return OpenExisting(file, schemas);
        }
        catch (Exception error) when (error is InvalidDataException or SqliteException { SqliteErrorCode: not (Busy or Locked or OutOfMemory or Unreachable or Full) })
        {
            Aside.Keep(file, "-wal", "-shm", "-journal");
            return OpenExisting(file, schemas);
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
        // A reply may leave only after its transaction has reached the disk: the game forgets a coin once it is confirmed.
        Execute("pragma journal_mode = wal; pragma synchronous = full; pragma busy_timeout = 5000;");
        if (One<string>($"pragma quick_check(1)") is var flaw && flaw != "ok") throw new InvalidDataException($"The backend's store is damaged: {flaw}");
        Execute("create table if not exists schema (area text primary key, steps integer not null)");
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
