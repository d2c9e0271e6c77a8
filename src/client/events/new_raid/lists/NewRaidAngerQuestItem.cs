/*
 * Shows one raging boss from a NewRaidQuestInfo and hands taps on the info button back to the
 * owner. Initialize has to come before SetQuest, because the button's visibility depends on the
 * stored callback. The countdown runs in the child status, which calls timeUp by itself; the
 * finished mark and the info button change only when SetQuest is called again.
 */
namespace Veylorn;

/// <summary>A raging boss's name, its finder, and how long it stays.</summary>
public sealed class NewRaidAngerQuestItem : Component
{
    /// <summary>
    /// Colour channels run from 0 to 1, hence the division of the 0 to 255 values.
    /// </summary>
    static readonly Color FriendColor = new(173 / 255f, 0, 0), OwnColor = new(150 / 255f, 100 / 255f, 0);

    [Ui] Picture _questIcon;
    [Ui] SceneObject _nullFinished, _nullInfoButton;
    [Ui] Label _title, _discoverer;
    [Ui] Sprite _discovererBase;
    [Ui] QuestEntryStatus _entryStatus;
    [Ui] NewRaidAngerQuestStatus _status;

    Action<NewRaidQuestInfo>? _infoCallback;
    NewRaidQuestInfo _questInfo;

    /// <param name="info">Without it there is no such button.</param>
    public void Initialize(Action<NewRaidQuestInfo>? info, Action? timeUp, bool isTimeUpLabelOnly)
    {
        _infoCallback = info;
        _status.Initialize(timeUp, isTimeUpLabelOnly);
    }

    /// <summary>
    /// The given time decides the finished mark and the button, while the status reads the server
    /// time for itself.
    /// </summary>
    public void SetQuest(NewRaidQuestInfo info, int now)
    {
        (_questInfo, _title.Text) = (info, info.QuestTitle);
        SetDiscoverer(info.discoverer_name, info.own);
        _questIcon.LoadTextureFromBundle("Town", NewRaidQuestInfo.GetQuestIconName() ?? "", Object);
        _entryStatus.SetStatus(info.IsParticipate() ? QuestEntryStatus.Status.Entered : QuestEntryStatus.Status.NotEnter);
        _status.SetQuest(info);
        (_nullFinished.Active, _nullInfoButton.Active) = (!info.IsPlayable(now), info.IsPlayable(now) && _infoCallback is not null);
    }

    void SetDiscoverer(string name, bool own) => (_discoverer.Text, _discovererBase.Color) = (name, own ? OwnColor : FriendColor);

    void OnTapInfo()
    {
        Sfx.Play("SE_TOUCH");
        _infoCallback?.Invoke(_questInfo);
    }
}
