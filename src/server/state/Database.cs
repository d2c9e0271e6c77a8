using Microsoft.Data.Sqlite;

namespace Veylorn.Server;

/// <summary>
/// The one file that holds the players, who is logged in, and what was answered. Use it within
/// <see cref="Transact"/>, where a request is alone with it.
/// </summary>
public sealed class Database : IDisposable
{
    /// <summary>How long an answer is kept for a client that asks again.</summary>
    const int KeptSeconds = 600;

    /// <summary>Owns the answers to requests without a session.</summary>
    public const int Nobody = 0;

    /// <summary>SQLite's codes for a file that is damaged.</summary>
    const int Corrupt = 11, NoDatabase = 26;

    const string Tables = """
        PRAGMA journal_mode = WAL;
        PRAGMA synchronous = NORMAL;
        CREATE TABLE IF NOT EXISTS player (
            uid INTEGER PRIMARY KEY AUTOINCREMENT,
            device TEXT UNIQUE,
            account TEXT UNIQUE,
            password TEXT,
            password_until INTEGER NOT NULL DEFAULT 0,
            delete_at INTEGER NOT NULL DEFAULT 0,
            state TEXT NOT NULL);
        CREATE TABLE IF NOT EXISTS session (uid INTEGER PRIMARY KEY, sid TEXT NOT NULL UNIQUE);
        CREATE TABLE IF NOT EXISTS answer (
            uid INTEGER NOT NULL, request BLOB NOT NULL, at INTEGER NOT NULL, body BLOB NOT NULL,
            PRIMARY KEY (uid, request)) WITHOUT ROWID;
        """;

    readonly SqliteConnection _connection;
    readonly Lock _gate = new();

    public Database(string folder)
    {
        Directory.CreateDirectory(folder);
        var file = Path.Combine(folder, "players.db");
        try
        {
            _connection = Open(file);
        }
        catch (SqliteException e) when (e.SqliteErrorCode is Corrupt or NoDatabase)
        {
            Console.Error.WriteLine($"The players in {file} can't be read and start anew; the old file is kept as {file}.damaged");
            foreach (var part in new[] { "", "-wal", "-shm" })
                if (File.Exists(file + part))
                    File.Move(file + part, $"{file}.damaged{part}", overwrite: true);
            _connection = Open(file);
        }
    }

    static SqliteConnection Open(string file)
    {
        // Whoever reads the devices' ids in it could log in with them. SQLite gives the files beside it the same rights.
        if (!OperatingSystem.IsWindows())
        {
            File.Open(file, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.ReadWrite).Dispose();
            File.SetUnixFileMode(file, UnixFileMode.UserRead | UnixFileMode.UserWrite);
        }
        // Without a pool, closing the connection gives the file back at once.
        var connection = new SqliteConnection($"Data Source={file};Pooling=False");
        try
        {
            connection.Open();
            using var command = connection.CreateCommand();
            command.CommandText = Tables;
            command.ExecuteNonQuery();
            return connection;
        }
        catch
        {
            connection.Dispose();
            throw;
        }
    }

    public void Dispose()
    {
        lock (_gate)
            _connection.Dispose();
    }

    /// <summary>Runs the request in a transaction of its own. One that throws leaves no trace.</summary>
    public T Transact<T>(Func<T> request)
    {
        lock (_gate)
        {
            using var transaction = _connection.BeginTransaction();
            var result = request();
            transaction.Commit();
            return result;
        }
    }

    public int? FindDevice(string device) => Number("SELECT uid FROM player WHERE device = $1", device);

    public int? FindSession(string sid) => Number("SELECT uid FROM session WHERE sid = $1", sid);

    public int Create(string device, byte[] state) =>
        Number("INSERT INTO player (device, state) VALUES ($1, CAST($2 AS TEXT)) RETURNING uid", device, state)!.Value;

    public void LogIn(int uid, string sid) => Run("INSERT OR REPLACE INTO session (uid, sid) VALUES ($1, $2)", uid, sid);

    public byte[] Load(int uid) => (byte[])Query("SELECT CAST(state AS BLOB) FROM player WHERE uid = $1", uid)!;

    public void Save(int uid, byte[] state) => Run("UPDATE player SET state = CAST($2 AS TEXT) WHERE uid = $1", uid, state);

    public byte[]? FindAnswer(int uid, byte[] request) => Query("SELECT body FROM answer WHERE uid = $1 AND request = $2", uid, request) as byte[];

    public void Keep(int uid, byte[] request, byte[] body, int now)
    {
        Run("DELETE FROM answer WHERE uid = $1 AND at < $2", uid, now - KeptSeconds);
        Run("INSERT OR REPLACE INTO answer (uid, request, at, body) VALUES ($1, $2, $3, $4)", uid, request, now, body);
    }

    public Account? FindAccount(string id) => ReadAccount("account", id);

    public Account GetAccount(int uid) => ReadAccount("uid", uid)!;

    public void SaveAccount(Account account) => Run(
        "UPDATE player SET account = $2, password = $3, password_until = $4, delete_at = $5 WHERE uid = $1",
        account.Uid, account.Id, account.Password, account.PasswordUntil, account.DeleteAt);

    /// <summary>The device plays that player from now on; its former player stays, without a device.</summary>
    public void MoveDevice(int uid, string device)
    {
        Run("DELETE FROM session WHERE uid = $1 OR uid = (SELECT uid FROM player WHERE device = $2)", uid, device);
        Run("UPDATE player SET device = NULL WHERE device = $1", device);
        Run("UPDATE player SET device = $2 WHERE uid = $1", uid, device);
    }

    public void Delete(int uid)
    {
        Run("DELETE FROM player WHERE uid = $1", uid);
        Run("DELETE FROM session WHERE uid = $1", uid);
        Run("DELETE FROM answer WHERE uid = $1", uid);
    }

    Account? ReadAccount(string column, object key)
    {
        using var command = Command($"SELECT uid, account, password, password_until, delete_at FROM player WHERE {column} = $1", key);
        using var reader = command.ExecuteReader();
        return !reader.Read() ? null
            : new(reader.GetInt32(0), reader[1] as string, reader[2] as string, reader.GetInt32(3), reader.GetInt32(4));
    }

    int? Number(string sql, params object?[] values) => Query(sql, values) is long number ? (int)number : null;

    object? Query(string sql, params object?[] values)
    {
        using var command = Command(sql, values);
        return command.ExecuteScalar();
    }

    void Run(string sql, params object?[] values)
    {
        using var command = Command(sql, values);
        command.ExecuteNonQuery();
    }

    SqliteCommand Command(string sql, params object?[] values)
    {
        var command = _connection.CreateCommand();
        command.CommandText = sql;
        for (var i = 0; i < values.Length; i++)
            command.Parameters.AddWithValue($"${i + 1}", values[i] ?? DBNull.Value);
        return command;
    }
}
