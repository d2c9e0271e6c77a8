/*
 * OnStart binds the switches to the player's option flags, and a tap changes only the flags and
 * settings in memory. OnDisable saves the settings and sends the flags, whether or not anything
 * was changed; SaveAtEnd takes the same way while the page is live. Without a player, nothing is
 * bound or sent.
 */
using static Veylorn.OPTION_FLAGS;

namespace Veylorn;

/// <summary>What the game may tell the player while it is not in sight. The server hears of it when the page is hidden.</summary>
public sealed partial class PanelPushSetting : Component, ISavesAtEnd
{
    const string MasterKey = "PushEnable";

    [Ui] SettingSwitch _btnPushAp, _btnPushRaid, _btnPushSearch;
    [Ui(Optional = true)] SettingSwitch? _btnPushInfo, _btnPushTeacher;

    protected override void OnStart()
    {
        if (DataManager.user.player is not { } player)
            return;
        LocalSettings.Set(MasterKey, 1);
        _btnPushInfo?.Initialize(player.CheckOptionFlag((int)USE_PUSH_NOTIFY), on => player.SetOptionFlag((int)USE_PUSH_NOTIFY, on));
        Bind(_btnPushAp, NOTIFY_FULL_RECOVER, "PushRecover");
        Bind(_btnPushRaid, NOTIFY_RAID_RESCUE, "PushRaid");
        Bind(_btnPushSearch, NOTIFY_SEARCH_FINISH, "PushSearch");
        Bind(_btnPushTeacher, NOTIFY_TEACHER, "PushTeacher");
    }

    protected override void OnDisable()
    {
        if (!DataManager.isInitialize || DataManager.user.player is null)
            return;
        LocalSettings.Save();
        // The icon stays until the server's answer calls back.
        SequenceManager.ShowProgressIconNonBlock(true);
        DataManager.accessor.updateOptionFlag(static _ => SequenceManager.ShowProgressIconNonBlock(false));
    }

    void ISavesAtEnd.SaveAtEnd()
    {
        if (IsLive)
            OnDisable();
    }

    static void Bind(SettingSwitch? pair, OPTION_FLAGS flag, string key)
    {
        var isOn = DataManager.user.player!.CheckOptionFlag((int)flag);
        // The flag is the source and the local key its copy, so the key is brought into line
        // before any tap, even where the template lacks the switch.
        Store(isOn);
        pair?.Initialize(isOn, Store);

        void Store(bool on)
        {
            DataManager.user.player?.SetOptionFlag((int)flag, on);
            LocalSettings.Set(key, on ? 1 : 0);
        }
    }
}
