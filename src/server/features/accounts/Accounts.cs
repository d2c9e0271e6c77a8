using System.Security.Cryptography;
using System.Text.Json;
using Microsoft.Extensions.Primitives;

namespace Veylorn.Server;

/// <summary>Who plays on which device: logging in, moving to another device, leaving.</summary>
public sealed class Accounts(Database data, GameWorld world, DatedTables tables, Random random)
{
    const int PasswordSeconds = 30 * 86400, DeleteDays = 14, SlipSeconds = 900;
    const string AsideMark = " aside";
    /// <summary>Marks an id with which somebody has already moved.</summary>
    const int Spent = -1;

    // No letters that are easily mistaken for one another.
    const string IdLetters = "ABCDEFGHJKLMNPQRSTUVWXYZ23456789";

    /// <summary>
    /// What time it is for a player. When the clock is corrected by some minutes, it stands still for as long, or a day would come twice. Whatever
    /// is more than that is for <see cref="Player.FollowClock"/>.
    /// </summary>
    public int TimeOf(int? uid, int clock) => uid is { } known && data.LatestOf(known) is var latest && clock < latest && latest - clock <= SlipSeconds ? latest : clock;

    public int TimeAtLogin(Func<string, StringValues> fields, int clock) => TimeOf(data.FindDevice(ReadDevice(fields("param"))), clock);

    /// <summary>A device that the server doesn't know gets a new player.</summary>
    public Answer LogIn(Func<string, StringValues> fields, int now)
    {
        var device = ReadDevice(fields("param"));
        var uid = Find(device, now) ?? data.Create(device, Save(Growth.NewPlayer(world, now)));
        var player = Load(uid);
        player.user.open_id = $"{uid}";

        var call = new Call(world, uid, player, now, fields, random);
        var login = new Dictionary<string, object?>
        {
            ["sid"] = Convert.ToHexString(RandomNumberGenerator.GetBytes(16)).ToLowerInvariant(),
            ["uid"] = uid,
            ["svrtime"] = now,
            ["offset_sec"] = 0,
        };
        StartDay(call, login);
        player.latest = now;
        data.Save(uid, Save(player));
        data.LogIn(uid, (string)login["sid"]!);
        (call.Answer["login"], call.Answer["mVer"]) = (login, tables.Versions(now, player.DayOfPlaying));
        Records.TellGame(call, Proc.Replace);
        Records.TellNavigation(call);
        return call.Answer;
    }

    /// <summary>
    /// Whoever leaves plays on until the day comes; then the device begins anew. But the clock may just be wrong, so the other one stays at hand: as long
    /// as the new player is a beginner, the clock says which of the two plays. After that only the password leads back to the former one.
    /// </summary>
    int? Find(string device, int now)
    {
        var aside = device + AsideMark;
        var other = data.FindDevice(aside) is { } waiting ? data.GetAccount(waiting) : null;
        if (data.FindDevice(device) is { } uid)
        {
            if (other is not null && other.IsOver(now) && IsSurelyOver(other, Load(uid)))
            {
                data.Delete(other.Uid);
                other = null;
            }
            var givesWay = other is { DeleteAt: > 0 } && !other.IsOver(now) && Load(uid).IsInTutorial;
            if (!givesWay && !Renew(data.GetAccount(uid), now).IsOver(now))
                return uid;
            data.MoveDevice(uid, aside);
        }
        if (other is null || other.IsOver(now))
            return null;
        data.MoveDevice(other.Uid, device);
        return other.Uid;
    }

    /// <summary>Both the last day and the new player's first one lie as long back once more, and two days with a login agree on it.</summary>
    static bool IsSurelyOver(Account former, Player player) =>
        player.SureDay - Math.Max(Calendar.Day(former.DeleteAt), player.arrivalDay) >= DeleteDays;

    /// <summary>Who asked for it while the clock was behind has all the days from when it is right again.</summary>
    Account Renew(Account account, int now)
    {
        if (account.DeleteAt > 0 && Load(account.Uid).IsFromBehind(account.PasswordUntil, now))
            data.SaveAccount(account = Leaving(account, now));
        return account;
    }

    /// <summary>The last day ends at midnight as the player's screen shows it, and the password holds exactly that long, whatever the clock says of it.</summary>
    Account Leaving(Account account, int now)
    {
        return account with { DeleteAt = End(Load(account.Uid).LaterOf(now)), PasswordUntil = End(now) - 1 };

        static int End(int from) => Calendar.StartOf(Calendar.Day(from - Calendar.Hour) + DeleteDays + 1) + Calendar.Hour;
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
        data.SaveAccount(account = Leaving(account, now));
        return new() { ["delete_time"] = account.DeleteAt };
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
        var until = call.Player.LaterOf(call.Now) + PasswordSeconds;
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
        account = Renew(account, now);
        return now <= account.PasswordUntil || now < account.DeleteAt ? account : throw new Refusal(Result.ExpiredPassword);
    }

    /// <summary>Every feature brings the player up to this moment.</summary>
    public static void StartDay(Call call, Dictionary<string, object?> login)
    {
        var player = call.Player;
        MissingRows.Sort(call.World, player);
        Growth.LearnAll(call.World, player);
        player.FollowClock(call.Now);
        Battles.Quit(call);
        Quests.OfferOpened(call.World, player, call.Now);
        // The tutorial's last step logs in again, and that brings the first present.
        var isNewDay = (!player.IsInTutorial || player.user.tutorial == Tutorial.LastStep) && player.BeginDay(Calendar.Day(call.Now));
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
