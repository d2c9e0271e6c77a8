/*
 * Warns that part of the daily souls would be lost and answers true only if the player accepts. It
 * grants nothing itself.
 */
using static Veylorn.WkitFontColorTag;

namespace Veylorn;

/// <summary>Asks whether to take the daily souls although not all of them fit.</summary>
public sealed class NewRaidDailySoulAcceptDialog : NewRaidDialog<bool>
{
    [Ui] Label _description, _numChange;

    public static NewRaidDailySoulAcceptDialog? Create(SceneObject? parent) =>
        Create<NewRaidDailySoulAcceptDialog>(PanelNewRaid.Folder + "NewRaidDailySoulAcceptDialog", parent);

    public void BringIn(NewRaidUserData user, Action<bool> callback)
    {
        // The new count is shown as the maximum without any check, so open this only when the
        // souls would overflow: 95 of 100 reads "95/100 ⇒ 100/100".
        var max = DataManager.config.new_raid_soul_max;
        (_description.Text, _numChange.Text) = ($"回復{daNewRaid.StaminaName}會超過最大值。\n" + Red("超過的部分將會消失。"), $"{user.soul}/{max} ⇒ {Red($"{max}")}/{max}");
        Open(callback);
    }

    protected override void Ok() => Answer(true);
    protected override void Close() => Answer(false, "SE_CANCEL");
}
