using System.Security.Cryptography;
using System.Text.Json;
using Microsoft.Extensions.Primitives;

namespace Veylorn.Server;

/// <summary>Who plays on which device: logging in, moving to another device, leaving.</summary>
public sealed class Accounts(Database data, GameWorld world, DatedTables tables, Random random)
{
    const int PasswordSeconds = 30 * 86400, DeleteSeconds = 14 * 86400;
    /// <summary>Marks an id with which somebody has already moved.</summary>
    const int Spent = -1;

    // No letters that are easily mistaken for one another.
    const string IdLetters = "ABCDEFGHJKLMNPQRSTUVWXYZ23456789";

    /// <summary>
    /// What time it is for a player. It never runs back, or a day would come twice and bring its gifts again. Only a clock that is
    /// behind by a day or more is believed: then it was wrong before.
    /// </summary>
    public int TimeOf(int? uid, int clock) => uid is { } known && data.LatestOf(known) is var latest && clock < latest && latest - clock < Calendar.DaySeconds ? latest : clock;

    public int TimeAtLogin(Func<string, StringValues> fields, int clock) => TimeOf(data.FindDevice(ReadDevice(fields("param"))), clock);

    /// <summary>A device that the server doesn't know gets a new player.</summary>
    public Answer LogIn(Func<string, StringValues> fields, int now)
    {
        var device = ReadDevice(fields("param"));
        var uid = data.FindDevice(device);
        if (uid is { } known && data.GetAccount(known).DeleteAt is > 0 and var end && end <= now)
        {
            data.Delete(known);
            uid = null;
        }
        uid ??= data.Create(device, Save(Growth.NewPlayer(world, now)));
        var player = Load(uid.Value);
        player.user.open_id = $"{uid}";

        var call = new Call(world, uid.Value, player, now, fields, random);
        var login = new Dictionary<string, object?>
        {
            ["sid"] = Convert.ToHexString(RandomNumberGenerator.GetBytes(16)).ToLowerInvariant(),
            ["uid"] = uid,
            ["svrtime"] = now,
            ["offset_sec"] = 0,
        };
        StartDay(call, login);
        player.latest = now;
        data.Save(uid.Value, Save(player));
        data.LogIn(uid.Value, (string)login["sid"]!);
        (call.Answer["login"], call.Answer["mVer"]) = (login, tables.Versions(now, player.DayOfPlaying));
        Records.TellGame(call, Proc.Replace);
        Records.TellNavigation(call);
        return call.Answer;
    }

    /// <summary>Gives a device that has no player yet a prepared one.</summary>
    public void Prepare(string device, PreparedAccount account, int now)
    {
        if (data.FindDevice(device) is not null)
            return;
        var call = new Call(world, Database.Nobody, Growth.NewPlayer(world, now), now, static _ => default, random);
        account.Apply(call);
        data.Create(device, Save(call.Player));
    }

    public Answer TakeOver(Func<string, StringValues> fields, int now)
    {
        var account = Check(fields, now);
        data.MoveDevice(account.Uid, Device(fields("uuid").ToString()));
        data.SaveAccount(account with { Password = null, PasswordUntil = Spent, DeleteAt = 0 });
        return new() { ["is_delete_cancel"] = account.DeleteAt > 0 };
    }

    /// <summary>The player can still change their mind, by taking the account over, until the day comes.</summary>
    public Answer Remove(Func<string, StringValues> fields, int now)
    {
        const string prefix = "AND";
        var account = Check(fields, now);
        var device = fields("uuid").ToString();
        if (!device.StartsWith(prefix, StringComparison.Ordinal) || data.FindDevice(device[prefix.Length..]) != account.Uid)
            throw new Refusal(Result.NonExistAccount);
        // The last day ends at midnight as the player's screen shows it, and the password holds exactly that long.
        var end = Calendar.StartOf(Calendar.Day(now + DeleteSeconds - Calendar.Hour) + 1) + Calendar.Hour;
        data.SaveAccount(account with { DeleteAt = end, PasswordUntil = end - 1 });
        return new() { ["delete_time"] = end };
    }

    public Answer FindPlayer(Func<string, StringValues> fields, int now)
    {
        var uid = data.FindDevice(Device(fields("uuid").ToString())) ?? throw new Refusal(Result.UserNonExist);
        var user = Load(uid).user;
        return new() { ["name"] = user.name, ["heroName"] = user.heroName, ["lv"] = user.lv };
    }

    public void GiveId(Call call)
    {
        var account = data.GetAccount(call.Uid);
        if (account.Id is null || account.PasswordUntil == Spent)
            data.SaveAccount(account = account with { Id = RandomNumberGenerator.GetString(IdLetters, 12), PasswordUntil = 0 });
        call.Answer["account"] = account.Id;
        call.Answer["pass_validtime"] = account.PasswordUntil;
    }

    public void SetPassword(Call call)
    {
        GiveId(call);
        var password = call.Text("pass") ?? "";
        call.Require(password.Length is >= 6 and <= 12 && password.All(char.IsAsciiLetterOrDigit), Result.CannotRegisterPassword);
        var until = call.Now + PasswordSeconds;
        data.SaveAccount(data.GetAccount(call.Uid) with { Password = Account.Hash(password), PasswordUntil = until });
        call.Answer["pass_validtime"] = until;
    }

    public static byte[] Save(Player player) => JsonSerializer.SerializeToUtf8Bytes(player, Answer.Json);

    public static Player Read(byte[] state) => JsonSerializer.Deserialize<Player>(state, Answer.Json)!;

    Player Load(int uid) => Read(data.Load(uid));

    Account Check(Func<string, StringValues> fields, int now)
    {
        var account = data.FindAccount(fields("account").ToString()) ?? throw new Refusal(Result.NonExistAccount);
        if (account.PasswordUntil == Spent)
            throw new Refusal(Result.AlreadyTakenOver);
        if (!account.IsPassword(fields("pass").ToString()))
            throw new Refusal(Result.InvalidPassword);
        return now <= account.PasswordUntil ? account : throw new Refusal(Result.ExpiredPassword);
    }

    /// <summary>Every feature brings the player up to this moment.</summary>
    public static void StartDay(Call call, Dictionary<string, object?> login)
    {
        var player = call.Player;
        Battles.Quit(call);
        Refills.FollowClock(call.World, player, call.Now);
        Quests.OfferOpened(call.World, player, call.Now);
        // The tutorial's last step logs in again, and that brings the first present.
        var isNewDay = (!player.IsInTutorial || player.user.tutorial == Tutorial.LastStep) && player.loginDay != Calendar.Day(call.Now);
        if (isNewDay)
        {
            player.loginStreak = player.loginDay == Calendar.Day(call.Now) - 1 ? Math.Max(1, player.loginStreak) + 1 : 1;
            (player.loginDay, player.loginDays) = (Calendar.Day(call.Now), player.loginDays + 1);
        }
        login["continuous_total"] = Math.Max(1, player.loginStreak);
        foreach (var feature in Feature.All)
            feature.OnLogin(call, login, isNewDay);
        LoginWindows.Thin(call, login);
    }

    static string ReadDevice(StringValues param)
    {
        try
        {
            return Device(JsonDocument.Parse(param.ToString()).RootElement.GetProperty("DEV").GetProperty("UserUniqueID").GetString());
        }
        catch (Exception e) when (e is JsonException or KeyNotFoundException or InvalidOperationException)
        {
            throw new Refusal(Result.WrongFormat);
        }
    }

    static string Device(string? id) => id is { Length: > 0 and <= 200 } ? id : throw new Refusal(Result.WrongFormat);
}
