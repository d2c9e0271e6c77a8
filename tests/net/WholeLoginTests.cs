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

    [Fact]
    public void A_player_logs_in_and_the_game_is_ready()
    {
        using var server = GameServer.Start(new() { DataFolder = Path.Combine(FileLoader.GetDocumentsPath(), "server"), Bundles = new NoBundles() });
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
