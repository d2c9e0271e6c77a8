/*
 * Shows one chapter's reward as a row, and moves that row in and out. Initialize has to come
 * first, since the look and both taps rest on the quest, buff and state it stores. SetReady hides
 * the content, BringIn starts the slide that shows it again, and Dismiss is a routine that the
 * caller must run. IsItemReady follows these moves: SetReady and Dismiss turn it off, and the end
 * of the slide in turns it on. Taps go on to the owning panel, unless the row is locked.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>The reward of one chapter.</summary>
public sealed class StoryRewardListItem : Component
{
    /// <summary>In the order of the list.</summary>
    public enum ClearState { Cleared, Active, Finished }

    static readonly Vector3 InPos = new(-700, 0, 0), OutPos = new(750, 0, 0);

    [Ui] Label _title, _rewardMessage;
    [Ui] Picture _symbol;
    [Ui] SceneObject _itemRoot, _buttonGet, _buttonNotAchieved, _buttonGo, _baseShadow;
    [Ui] ParticleSystem _particle;
    [Ui] PositionTween _slide;

    /// <summary>Holds the row's room open while its content is away.</summary>
    [Ui] Widget _dummyObj;
    [Ui] Tween _dummyTween;

    PanelStoryRewardNormal _parentPanel;
    StoryBuffData _buffData;
    QuestDigest _questDigest;
    bool _isLock;

    public ClearState State { get; private set; }
    public bool IsItemReady { get; private set; } = true;
    /// <summary>
    /// Follows the placeholder's current scale: a row 120 high counts as 60 while its scale is 0.5.
    /// </summary>
    public float Height => _dummyObj.Height * _dummyObj.Object.LocalScale.Y;
    public string BuffText =>
        _buffData.id >= 1 && _buffData.GetTypeString() is { Length: > 0 } kind && _buffData.GetValueString() is { Length: > 0 } amount ? kind + amount : "";

    /// <summary>Where the hero's story goes on now, if it does.</summary>
    QuestDigest? Way => DataManager.quest.GetNewestV3MainQuest(_questDigest.hero) is { } next && !next.IsV3Finished() && DataManager.quest.isActive(next) ? next : null;

    public QuestDigest GetQuestDigest() => _questDigest;
    public void SetLockItem(bool isLock) => _isLock = isLock;

    public void Initialize(PanelStoryRewardNormal panel, StoryBuffData buff, QuestDigest quest, ClearState state)
    {
        _parentPanel = panel;
        _buffData = buff;
        _questDigest = quest;
        State = state;
        Object.Name = $"StoryReward_{quest.quest_id}";
        (_title.Text, _rewardMessage.Text) = (quest.GetEpisodeStory() + "通關", BuffText);
        _symbol.ShowHeroSymbol(quest.hero);
        (_buttonGet.Active, _buttonNotAchieved.Active, _baseShadow.Active) = (state == ClearState.Cleared, state == ClearState.Active, state == ClearState.Finished);
        _buttonGo.Active = state == ClearState.Active && panel.OffersWays && Way is not null;
    }

    /// <summary>It waits unseen, and without any room, for <see cref="BringIn"/>.</summary>
    public void SetReady()
    {
        IsItemReady = _itemRoot.Active = false;
        _dummyTween.Sample(0, isFinished: false);
    }

    public void BringIn() => StartRoutine(SlideIn());

    /// <summary>Slides out, and closes its room.</summary>
    public IEnumerator Dismiss()
    {
        IsItemReady = false;
        yield return Slide(Vector3.Zero, OutPos);
        _itemRoot.Active = false;
        _dummyTween.PlayReverse();
        _dummyTween.ResetToStart();
        yield return _dummyTween.Ended();
    }

    IEnumerator SlideIn()
    {
        _dummyTween.Restart();
        yield return _dummyTween.Ended();
        // The content stays off until the room has opened; switched on sooner, it would show
        // before its slide.
        _itemRoot.Active = true;
        yield return Slide(InPos, Vector3.Zero);
        Sfx.Play("SE_MISSION_CLEAR");
        _particle.Play();
        IsItemReady = true;
    }

    Wait Slide(Vector3 from, Vector3 to)
    {
        (_slide.From, _slide.To) = (from, to);
        _slide.Restart();
        return _slide.Ended();
    }

    void OnSelectItem()
    {
        if (_isLock || State == ClearState.Finished)
            return;
        Sfx.Play("SE_TOUCH");
        // Also reached by a row that is not yet achieved, though only a cleared one goes on to its
        // reward.
        _parentPanel.StopFocusOnItem();
        if (State == ClearState.Cleared)
            _parentPanel.RecieveReward(this);
    }

    void OnTapGo()
    {
        // Way is worked out anew at the tap, so a quest that has stopped being active since
        // Initialize leads nowhere, even if the button still shows.
        if (!_isLock && Way is { } quest)
            _parentPanel.OnClickGo(quest.area_id, quest.place_id, quest.quest_id);
    }
}
