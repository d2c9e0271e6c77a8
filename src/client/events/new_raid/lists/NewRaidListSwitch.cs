/*
 * Keeps the two tabs, Mode and the owner in step. A tap runs Select and then the owner's callback,
 * which therefore finds Mode already changed; a direct call of Select tells the owner nothing.
 */
using static Veylorn.PanelNewRaid;

namespace Veylorn;

/// <summary>The two tabs over the lists. The bosses' one calls while a raging boss is listed.</summary>
public sealed class NewRaidListSwitch : Component
{
    [Ui] NewRaidListSwitchButton _eventButton, _bossButton;

    public ListMode Mode { get; private set; }

    public void Initialize(Action<ListMode> selected)
    {
        _eventButton.Tapped = () => Choose(ListMode.EventList);
        _bossButton.Tapped = () => Choose(ListMode.BossList);

        void Choose(ListMode mode)
        {
            Select(mode);
            selected(mode);
        }
    }

    public void SetParameter(NewRaidEvent? raid)
    {
        // A missing event and an empty tab name both fall back to the default text.
        _eventButton.SetLabel(raid?._eventQuestTab is { Length: > 0 } quests ? quests : "活動任務");
        _bossButton.SetLabel(raid?._raidQuestTab is { Length: > 0 } bosses ? bosses : NewRaidUtils.EventName);
        UpdateParameter();
    }

    /// <summary>
    /// The badge reflects the shared boss list at the time of the call, so call this again when
    /// that list changes.
    /// </summary>
    public void UpdateParameter() => _bossButton.SetAngerBadge(DataManager.newRaid._raidInfos is { Length: > 0 });

    public void Select(ListMode mode)
    {
        Mode = mode;
        _eventButton.Select(mode == ListMode.EventList);
        _bossButton.Select(mode == ListMode.BossList);
    }
}
