using Microsoft.Data.Sqlite;

namespace Veylorn.Server;

/// <summary>
/// The one file that holds the players, who is logged in, and what was answered. Use it within
/// <see cref="Transact"/>, where a request is alone with it.
/// </summary>
public sealed class Database : IDisposable
{
    /// <summary>How long an answer is kept for a client that asks again. The last few stay: its machine may have slept in between.</summary>
    const int KeptSeconds = 600, KeptAlways = 20;

    /// <summary>Owns the answers to requests without a session.</summary>
    public const int Nobody = 0;

    /// <summary>SQLite's codes for a file that is damaged.</summary>
    const int Corrupt = 11, NoDatabase = 26;

    /// <summary>SQLite's codes for a disk that is full, broken or write-protected.</summary>
    const int ReadOnly = 8, IoError = 10, Full = 13, CannotOpen = 14;

    /// <summary>After a file is damaged, this much play is lost at most.</summary>
    static readonly TimeSpan BetweenCopies = TimeSpan.FromMinutes(1);

    /// <summary>What was answered also outlives a power cut.</summary>
    const string Mode = "PRAGMA synchronous = FULL; PRAGMA journal_mode = WAL";

    const string Tables = """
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
    readonly Lock _gate = new(), _copying = new();
    readonly string _file;
    readonly Timer _copies;
    /// <summary>How many rows had changed when the last copy was made.</summary>
    long _copied;

    /// <summary>What the player must know of the way in which the file was found; null when all is well.</summary>
    public string? Notice { get; private set; }

    public Database(string folder)
    {
        Directory.CreateDirectory(folder);
        _file = Path.Combine(folder, "players.db");
        var isLost = !HasContent(_file) && File.Exists(Copy);
        _connection = (isLost ? null : OpenSound(_file)) ?? Restore();
        _copies = new(_ => KeepCopy(), null, BetweenCopies, BetweenCopies);
    }

    string Copy => _file + ".backup";

    /// <summary>SQLite takes an empty file for a new one.</summary>
    static bool HasContent(string file) => new FileInfo(file) is { Exists: true, Length: > 0 };

    /// <returns>Null when the file is damaged.</returns>
    static SqliteConnection? OpenSound(string file)
    {
        SqliteConnection? connection = null;
        try
        {
            connection = Open(file);
            if (IsSound(connection))
                return connection;
        }
        catch (SqliteException e) when (e.SqliteErrorCode is Corrupt or NoDatabase)
        {
        }
        connection?.Dispose();
        return null;
    }

    /// <summary>A damaged page would otherwise be met in the middle of play, and a damaged player never get past the login.</summary>
    static bool IsSound(SqliteConnection connection)
    {
        using var command = connection.CreateCommand();
        command.CommandText = "PRAGMA quick_check(1)";
        if (command.ExecuteScalar() is not "ok")
            return false;
        command.CommandText = "SELECT NOT EXISTS (SELECT 1 FROM player WHERE NOT json_valid(state))";
        return command.ExecuteScalar() is 1L;
    }

    SqliteConnection Restore()
    {
        foreach (var part in new[] { "", "-wal", "-shm" })
            if (File.Exists(_file + part))
                File.Move(_file + part, $"{_file}.damaged{part}", overwrite: true);
        var problem = $"The players in {_file} can't be read; the old file is kept as {_file}.damaged.";
        if (HasContent(Copy))
        {
            File.Copy(Copy, _file);
            if (OpenSound(_file) is { } restored)
            {
                var copied = File.GetLastWriteTimeUtc(Copy);
                Console.Error.WriteLine($"{problem} They are back as they were at {copied.ToLocalTime():yyyy-MM-dd HH:mm:ss}");
                Notice = $"[c][D61900]遊戲進度的檔案無法讀取[/c][-]\n\n已用備份還原至{Html.Moment((int)new DateTimeOffset(copied).ToUnixTimeSeconds())}的進度。";
                return restored;
            }
            File.Delete(_file);
        }
        Console.Error.WriteLine($"{problem} They start anew");
        Notice = "[c][D61900]遊戲進度的檔案無法讀取[/c][-]\n\n沒有可用的備份，遊戲將從頭開始。";
        return Open(_file);
    }

    /// <summary>Copies the players, if they have changed and are sound. Requests go on meanwhile.</summary>
    public void KeepCopy()
    {
        lock (_copying)
        {
            long changes;
            lock (_gate)
                changes = _connection.State == System.Data.ConnectionState.Open ? (long)Query("SELECT total_changes()")! : _copied;
            if (changes == _copied)
                return;
            var fresh = Copy + ".new";
            try
            {
                File.Delete(fresh);
                using (var connection = Open(_file))
                {
                    if (!IsSound(connection))
                        throw new InvalidDataException("The file is damaged");
                    Protect(fresh);
                    using var command = connection.CreateCommand();
                    // Until then changes lie beside the file, and whoever loses that part would find an old file that looks sound.
                    command.CommandText = "PRAGMA wal_checkpoint";
                    command.ExecuteNonQuery();
                    command.CommandText = "VACUUM INTO $1";
                    command.Parameters.AddWithValue("$1", fresh);
                    command.ExecuteNonQuery();
                }
                using (var file = File.Open(fresh, FileMode.Open))
                    file.Flush(flushToDisk: true);
                File.Move(fresh, Copy, overwrite: true);
                _copied = changes;
            }
            catch (Exception e) when (e is SqliteException or IOException or UnauthorizedAccessException or InvalidDataException)
            {
                Engine.Log.ErrorOnce($"The players in {_file} can't be copied for a bad day: {e.Message}");
            }
        }
    }

    /// <summary>Whoever reads the devices' ids in it could log in with them. SQLite gives the files beside it the same rights.</summary>
    static void Protect(string file)
    {
        if (OperatingSystem.IsWindows())
            return;
        File.Open(file, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.ReadWrite).Dispose();
        File.SetUnixFileMode(file, UnixFileMode.UserRead | UnixFileMode.UserWrite);
    }

    static SqliteConnection Open(string file)
    {
        Protect(file);
        // Without a pool, closing the connection gives the file back at once.
        var connection = new SqliteConnection($"Data Source={file};Pooling=False");
        try
        {
            connection.Open();
            // After a statement that answers, the errors of those behind it in the same command are lost.
            foreach (var sql in new[] { Mode, Tables })
            {
                using var command = connection.CreateCommand();
                command.CommandText = sql;
                command.ExecuteNonQuery();
            }
            return connection;
        }
        catch
        {
            connection.Dispose();
            throw;
        }
    }

    /// <summary>Whether the player can help it, by making room.</summary>
    public static bool IsDiskAtFault(SqliteException e) => e.SqliteErrorCode is ReadOnly or IoError or Full or CannotOpen;

    public void Dispose()
    {
        _copies.Dispose();
        KeepCopy();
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

    /// <summary>The time of the player's latest request that was saved; 0 before the first.</summary>
    public int LatestOf(int uid) => Number("SELECT json_extract(state, '$.latest') FROM player WHERE uid = $1", uid) ?? 0;

    public byte[] Load(int uid) => (byte[])Query("SELECT CAST(state AS BLOB) FROM player WHERE uid = $1", uid)!;

    public void Save(int uid, byte[] state) => Run("UPDATE player SET state = CAST($2 AS TEXT) WHERE uid = $1", uid, state);

    public byte[]? FindAnswer(int uid, byte[] request) => Query("SELECT body FROM answer WHERE uid = $1 AND request = $2", uid, request) as byte[];

    public void Keep(int uid, byte[] request, byte[] body, int now)
    {
        Run("DELETE FROM answer WHERE uid = $1 AND at < $2 AND at < (SELECT at FROM answer WHERE uid = $1 ORDER BY at DESC LIMIT 1 OFFSET $3)",
            uid, now - KeptSeconds, KeptAlways - 1);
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
