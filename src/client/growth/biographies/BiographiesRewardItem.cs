/*
 * Shows one reward row and passes a tap on to the claim action. Initialize sets the content and
 * the index, and must come before SetState, which builds the row's name from that index. The owner
 * decides the state; the row only lets a tap through while that state is Clear.
 */
namespace Veylorn;

/// <summary>One completion reward: how many biographies it asks for, and what it gives.</summary>
public sealed class BiographiesRewardItem : Component
{
    /// <summary>In the order in which the list shows them.</summary>
    public enum State { Clear, Normal, Finish }

    [Ui] Sprite _baseSprite;
    [Ui] Label _numberText, _rewardText;
    [Ui] CommonItemIcon _itemIcon;
    [Ui] SceneObject _nullClear, _nullFinish;
    [Ui] ClipPlayer _clearEffect;

    Action? _claim;
    int _index;
    bool _canTapButton;

    public void Initialize(TotalGroupExpansionMission mission, int index, Action claim)
    {
        var reward = mission.reward!;
        (_index, _claim, _numberText.Text) = (index, claim, $"{mission.border}");
        _rewardText.Text = $"{ItemTreasureBox.GetItemNameByItemDetail(reward.type, reward.id)} x {reward.val:#,0}";
        _itemIcon.Show(reward.type, reward.id);
    }

    public void SetState(State state)
    {
        // Sorted by name, rows stand by state first and by index within it: index 3 in Normal
        // becomes "01_00003", after every "00_" row.
        Object.Name = $"{(int)state:D2}_{_index:D5}";
        _baseSprite.SpriteName = state == State.Clear ? "Main_Frame04_05" : "Main_Frame04_04";
        _nullClear.Active = _canTapButton = state == State.Clear;
        _nullFinish.Active = state == State.Finish;
    }

    /// <summary>
    /// Returns a wait as long as the default clip, so that a routine yielding it goes on when the
    /// effect is over.
    /// </summary>
    public Wait PlayClearEffect()
    {
        _clearEffect.Object.Active = true;
        return Wait.Seconds(_clearEffect[_clearEffect.Default]!.Length);
    }

    void OnTapBanner()
    {
        if (_canTapButton)
            _claim?.Invoke();
    }
}
