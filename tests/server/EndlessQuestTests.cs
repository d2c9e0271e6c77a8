using Veylorn.Server;

namespace Veylorn.Tests;

/// <summary>The records that the quest lists show of a quest with many waves.</summary>
public sealed class EndlessQuestTests : RuleTest
{
    const int EndlessQuest = 513612, Potion = 23, Now = 1800000000;

    [Fact]
    public void An_endless_quest_remembers_the_furthest_wave_and_the_fewest_tries_of_a_plain_party()
    {
        Start("veteran");
        LogInAt(Now);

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
            Assert.Equal(0, _client.Result($"/quest/v3_entry?type=4&qid={EndlessQuest}&fid=-1&htype=0&lv=0&pt=0"));
            for (var i = 0; i < continues; i++)
                _client.Post("/user/continue?type=0");
            _client.Post($"/quest/v3_result?qid={EndlessQuest}&res={result}&wc={waves}");
            var progress = _client.Post("/user/all_data")["body"]!.AsArray().Single(node => (int)node!["type"]! == (int)NodeType.OtherQuests)!["data"]!
                .AsArray().Single(quest => (int)quest!["id"]! == EndlessQuest)!;
            return ((int)progress["wave"]!, (int)progress["continue_count"]!);
        }
    }
}
