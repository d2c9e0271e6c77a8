namespace Veylorn;

/// <summary>The reward of one chapter.</summary>
public sealed class StoryRewardListItem : Component
{
    /// <summary>In the order of the list.</summary>
    public enum ClearState { Cleared, Active, Finished }

    public sealed record Reward(StoryBuffData Buff, QuestDigest Quest, ClearState State)
    {
        public string Text => Buff.id < 1 ? "" : Buff.GetTypeString() + Buff.GetValueString();
    }

    [Ui] Label _title, _rewardMessage;
    [Ui] Picture _symbol;
    [Ui] SceneObject[] _looks;

    Reward _reward;
    Action<Reward> _receive;

    public void Initialize(Reward reward, Action<Reward> receive)
    {
        (_reward, _receive, _title.Text, _rewardMessage.Text) = (reward, receive, reward.Quest.GetEpisodeStory() + "通關", reward.Text);
        _symbol.ShowHeroSymbol(reward.Quest.hero);
        foreach (var (i, look) in _looks.Index())
            look.Active = i == (int)reward.State;
    }

    void OnSelectItem()
    {
        if (_reward.State != ClearState.Finished)
            StoryFrame.Sound("SE_TOUCH");
        if (_reward.State == ClearState.Cleared)
            _receive(_reward);
    }
}
