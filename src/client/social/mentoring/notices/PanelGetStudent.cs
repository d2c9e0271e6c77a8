namespace Veylorn;

/// <summary>A player has become the player's student.</summary>
public sealed class PanelGetStudent : MentoringWindow
{
    [Ui] FriendInfoPlate _friendInfoPlate;
    [Ui] Label _labelName;

    public void Initialize(FriendInfo info)
    {
        _labelName.Text = info.name + "さんがあなたを師匠にしてがんばるようです。";
        _friendInfoPlate.Initialize(info);
    }
}
