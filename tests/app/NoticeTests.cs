/*
 * Checks which notices the phone is given when the game goes to the background, and that they are
 * withdrawn when it returns. A fake platform records them, and a stopped clock makes the delays
 * exact. World.Pause drives the whole: true makes the app plan its notices, false makes it cancel
 * them. Both platform and clock are static and are put back in Dispose.
 */
namespace Veylorn.Tests;

public sealed class NoticeTests : ShellTest
{
    sealed class Phone : IPlatform
    {
        /// <summary>
        /// Sorted by id, so the keys can be compared in a fixed order; a second notice with the
        /// same id replaces the first.
        /// </summary>
        public readonly SortedDictionary<int, (string Text, double Minutes)> Notices = [];
        public bool IsOnline => true;
        public void KeepAwake(bool awake) { }
        public Task<bool> OpenInBrowser(Uri page) => Task.FromResult(true);
        public void Notify(int id, string title, string text, TimeSpan delay) => Notices[id] = (text, delay.TotalMinutes);
        public void CancelNotice(int id) => Notices.Remove(id);
    }

    readonly IPlatform _before = NativePlugin.Platform;
    readonly Phone _phone = new();

    public NoticeTests()
    {
        NativePlugin.Platform = _phone;
        DataManager.Clock = new StoppedClock((int)new DateTimeOffset(2026, 3, 1, 10, 0, 0, TimeSpan.FromHours(8)).ToUnixTimeSeconds());
    }

    public override void Dispose()
    {
        base.Dispose();
        NativePlugin.Platform = _before;
        DataManager.Clock = TimeProvider.System;
    }

    [Fact]
    public void The_player_is_told_what_he_wants_to_know_while_the_game_is_away()
    {
        new SceneObject("App").Add<AppInit>();
        var now = DataManager.getServerTime();
        // One refill is 600 seconds ahead and gives a notice in 10 minutes; the other is already
        // past and gives none.
        var player = DataManager.user.player = new()
        {
            tutorial = 300,
            optionFlag = (int)(OPTION_FLAGS.NOTIFY_FULL_RECOVER | OPTION_FLAGS.NOTIFY_VIP_PURCHASE),
            stmRefillTime = now + 600,
            pwrRefillTime = now - 600,
        };
        DataManager.navigation.data = new()
        {
            vip_bonus = [new() { bonus_type = UtilLoginBonus.VipBonusType.NORMAL, bonus_name = "皇家", days_left = 2 }],
        };

        World.Pause(true);
        Assert.Equal([105, 1001], _phone.Notices.Keys);
        Assert.Equal(10, _phone.Notices[105].Minutes);
        // The clock shows 10:00, so two days, two hours and 15 minutes lead to 12:15 on the day
        // two days on.
        Assert.Equal((2 * 24 + 2) * 60 + 15, _phone.Notices[1001].Minutes);

        World.Pause(false);
        Assert.Empty(_phone.Notices);
        // An account about to be deleted gets no notices, although the options still ask for them.
        player.RequestedAccountDeleteFlag = true;
        World.Pause(true);
        Assert.Empty(_phone.Notices);
    }
}
