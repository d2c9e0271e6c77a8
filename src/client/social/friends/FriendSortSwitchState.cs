namespace Veylorn;

/// <summary>The buttons that choose which of their leaders the listed players show.</summary>
public sealed class FriendSortSwitchState : Component
{
    public enum LeaderType { Main, Uzu, Tower, Max }

    /// <summary>By <see cref="LeaderType"/>.</summary>
    [Ui] SortFilterButton[] _buttonItems;

    public LeaderType SelectedType { get; private set; }

    public void SetSelect(LeaderType type)
    {
        SelectedType = type;
        foreach (var (index, button) in _buttonItems.Index())
        {
            button.Initialize(CallTapButton, SortFilterButton.ButtonColorType.Toggle, isCanOff: false, (LeaderType)index);
            button.SetState(button.Type == type);
        }
    }

    void CallTapButton(LeaderType type)
    {
        Sfx.Play("SE_TOUCH");
        SetSelect(type);
    }
}
