namespace Veylorn;

/// <summary>The teacher has not cheered today, and may be called.</summary>
public sealed class PanelTeacherNotLogin : MentoringWindow
{
    [Ui] FriendInfoPlate _friendInfoPlate;

    public void Initialize(FriendInfo info) => _friendInfoPlate.Initialize(info);
}
