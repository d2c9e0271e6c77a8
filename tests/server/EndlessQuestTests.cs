/*
 * Plays an endless quest through the v3 entry and result calls and checks its record and what
 * unlocks it. The local Fight enters, continues as often as told, reports the waves and reads the
 * record back from all_data. RuleTest supplies the client and the login at a given time.
 */
using Veylorn.Server;

namespace Veylorn.Tests;

/// <summary>The records that the quest lists show of a quest with many waves.</summary>
public sealed class EndlessQuestTests : RuleTest
{
    const int EasierQuest = 513611, EndlessQuest = 513612, Potion = 23, Now = 1800000000;

    [Fact]
    public void An_endless_quest_remembers_the_furthest_wave_and_the_fewest_tries_of_a_plain_party()
    {
        Start("veteran");
        LogInAt(Now);
        Enter(EasierQuest);
        Win(EasierQuest);

        // Losing at wave 2 leaves the 4 standing. One continue makes 2 tries, and three would make
        // 4, which is worse. The win under the potion would be 1 try but doesn't count; an hour
        // later the same win does.
        Assert.Equal((4, 0), Fight(0, waves: 4));
        Assert.Equal((4, 0), Fight(0, waves: 2));
        Assert.Equal((12, 2), Fight(1, waves: 12, continues: 1));
        Assert.Equal((12, 2), Fight(1, waves: 12, continues: 3));
        _client.Post($"/item/use?item={Potion}");
        Assert.Equal((12, 2), Fight(1, waves: 12));
        LogInAt(Now + 3600);
        Assert.Equal((12, 1), Fight(1, waves: 12));

        (int Wave, int Tries) Fight(int result, int waves, int continues = 0)
        {
            Assert.Equal(0, Enter(EndlessQuest));
            for (var i = 0; i < continues; i++)
                _client.Post("/user/continue?type=0");
            _client.Post($"/quest/v3_result?qid={EndlessQuest}&res={result}&wc={waves}");
            var progress = Node(_client.Post("/user/all_data"), NodeType.OtherQuests).AsArray().Single(quest => (int)quest!["id"]! == EndlessQuest)!;
            return ((int)progress["wave"]!, (int)progress["continue_count"]!);
        }
    }

    [Fact]
    public void It_waits_for_a_quest_that_is_won_at_one_go()
    {
        Start("veteran");
        LogInAt(Now);

        Assert.NotEqual(0, Enter(EndlessQuest));
        Assert.Equal(0, Enter(EasierQuest));
        // The easier quest can't be continued, so winning it always means winning at one go.
        Assert.NotEqual(0, _client.Result("/user/continue?type=0"));
        Win(EasierQuest);
        Assert.Equal(0, Enter(EndlessQuest));
    }

    int Enter(int quest) => _client.Result($"/quest/v3_entry?type=4&qid={quest}&fid=-1&htype=0&lv=0&pt=0");
    void Win(int quest) => _client.Post($"/quest/v3_result?qid={quest}&res=1");
}
