/*
 * Tells the player by name which student has left and shows that student's plate.
 */
namespace Veylorn;

/// <summary>A student has left.</summary>
public sealed class PanelLostStudent : MentoringWindow
{
    [Ui] FriendInfoPlate _friendInfoPlate;
    [Ui] Label _labelName;

    public void Initialize(FriendInfo info)
    {
        _labelName.Text = info.name + "さんがあなたのもとを去ってしまったようです…。";
        _friendInfoPlate.Initialize(info);
    }
}
