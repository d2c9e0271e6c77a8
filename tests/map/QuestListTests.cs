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

    [Fact]
    public void The_two_exchange_tickets_can_be_told_apart_on_a_row()
    {
        var icon = Resources.Instantiate<QuestListItem>(QuestListItem.TemplatePath, UiRoot.Create())!.Object.GetBelow<RewardItemIcon>()!;
        Assert.NotEqual(SpriteOf(ItemCode.SSR_TRADE_TICKET), SpriteOf(ItemCode.SSR_TRADE_TICKET_BEGINNER));

        string SpriteOf(ItemCode ticket)
        {
            icon.SetIcon(0, new(TreasureKind.item, (int)ticket, 1), QuestType.Free, isClosed: true);
            return icon.Object.GetBelow<Sprite>()!.SpriteName;
        }
    }

    [Fact]
    public void A_results_pause_counts_only_while_the_map_is_shown_and_blocks_it_meanwhile()
    {
        var flow = UiRoot.Create().Add<Flow>();
        var block = flow.Begin();
        for (var frame = 0; frame < 60; frame++)
            World.RunFrame();
        Assert.Equal((Flow.Phase.Pause, true), (flow.currentType, block.Active));

        flow.IsShown = true;
        WaitUntil(() => flow.currentType == Flow.Phase.None);
        Assert.False(block.Active);
    }

    [Theory]
    [InlineData(6, 12000, "120秒以內過關")]
    [InlineData(18, 1, "僧侶1人以上過關")]
    [InlineData(7, 99, "職種只有「」過關")]
    [InlineData(99, 0, "")]
    public void A_mission_is_put_into_words_whatever_the_server_sends(int id, int param, string text) =>
        Assert.Equal(text, MissionInfoItem.TextOf(new() { id = id, param = param }));

    sealed class Flow : QuestResultFlow<Flow.Phase>
    {
        public enum Phase { None, Pause }

        public bool IsShown;

        protected override bool IsMapReady => IsShown;

        public SceneObject Begin()
        {
            _nullTouchBlock = new("Block", Object);
            ChangeSequence(Phase.Pause);
            return _nullTouchBlock;
        }

        protected override Phase Step() => HasWaited(ListPause) ? Phase.None : currentType;
    }
}
