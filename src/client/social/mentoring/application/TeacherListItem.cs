/*
 * Shows a teacher's plate and, when OK is tapped, hands that same teacher to the callback from
 * Initialize.
 */
namespace Veylorn;

/// <summary>One of the teachers on offer.</summary>
public sealed class TeacherListItem : Component
{
    [Ui] FriendInfoPlate _plate;

    Action? _chosen;

    public void Initialize(Action<FriendInfo> chosen, FriendInfo info)
    {
        _chosen = () => chosen(info);
        _plate.Initialize(info);
    }

    void OnTapOK() => _chosen?.Invoke();
}
