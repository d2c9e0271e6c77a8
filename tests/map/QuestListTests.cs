using static Veylorn.QuestDigest;

namespace Veylorn.Tests;

/// <summary>The rules of the later maps' quest lists that their roads don't reach.</summary>
public sealed class QuestListTests : CallTest
{
    [Fact]
    public void Episodes_go_by_hero_and_then_the_newest_first()
    {
        (int Hero, int Story, int Episode)[] expected = [(1, 2, 1), (1, 1, 2), (1, 1, 1), (2, 3, 1)];
        var groups = expected.Reverse().Select(e => new QuestHeaderData { type = HeaderType.Main, hero = e.Hero, story = e.Story, episode = e.Episode }).ToList();
        groups.Sort(QuestHeaderData.CompareDefault);
        Assert.Equal(expected, groups.Select(group => (group.hero, group.story, group.episode)));
    }

    [Theory]
    [InlineData(6, 12000, "120秒以內過關")]
    [InlineData(18, 1, "僧侶1人以上過關")]
    [InlineData(7, 99, "職種只有「」過關")]
    [InlineData(99, 0, "")]
    public void A_mission_is_put_into_words_whatever_the_server_sends(int id, int param, string text) =>
        Assert.Equal(text, MissionInfoItem.TextOf(new() { id = id, param = param }));
}
