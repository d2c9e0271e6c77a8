using Veylorn.Server;

namespace Veylorn.Tests;

/// <summary>The client and the game's own server, without a script between them.</summary>
public sealed class WholeLoginTests : NetTest
{
    sealed class NoBundles : IBundleSource
    {
        public string Version => "none";
        public IReadOnlyCollection<string> Files => [];
        public byte[] Make(string path) => [];
    }

    public override void Dispose()
    {
        base.Dispose();
        DataManager.Clock = TimeProvider.System;
    }

    /// <summary>Beyond 2038 the game's seconds no longer fit, and a machine's clock may be wrong by any number of years.</summary>
    [Theory]
    [InlineData("2027-01-05")]
    [InlineData("2040-01-05")]
    public void A_player_logs_in_and_the_game_is_ready(string date)
    {
        DataManager.Clock = new StoppedClock(DateTimeOffset.Parse(date + "T12:00Z").ToUnixTimeSeconds());
        using var server = GameServer.Start(new() { DataFolder = Path.Combine(FileLoader.GetDocumentsPath(), "server"), Bundles = new NoBundles(), Time = DataManager.Clock });
        ServerProvider.ServerHost = server.Address;

        // The second time the tables come from the device.
        for (var i = 0; i < 2; i++)
        {
            DP_RESULT? login = null, player = null;
            DataManager.accessor.startLogin(result => login = result, processError: false);
            WaitUntil(() => login is not null);
            var loads = new SettingFiles(isNewGame: false);
            var state = SettingFiles.State2.ExecWork;
            WaitUntil(() => (state = loads.Update2()) is SettingFiles.State2.Done or SettingFiles.State2.ShowError);
            DataManager.accessor.updateAllData(result => player = result);
            WaitUntil(() => player is not null);
            Assert.Equal((DP_RESULT.OK, SettingFiles.State2.Done, DP_RESULT.OK, ""), (login, state, player, Window));
        }
        Assert.NotNull(DataManager.user.player);
        Assert.True(DataManager.chara.charainfo?.Length > 0);
    }
}
