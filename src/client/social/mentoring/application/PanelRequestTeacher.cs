namespace Veylorn;

/// <summary>Asks before the player applies to a teacher.</summary>
public sealed class PanelRequestTeacher : MentoringWindow
{
    [Ui] FriendInfoPlate _friendInfoPlate;

    public void Initialize(FriendInfo info) => _friendInfoPlate.Initialize(info);

    protected override void OnBackKey() => Cancel();
}
