/*
 * Handles what the player can collect on the raid screen, and its help pages. Buttons wired in
 * Initialize lead here; after an answer or a closed window the soul display or the rewards button
 * is set again from the stored user data.
 */
using static Veylorn.WkitFontColorTag;

namespace Veylorn;

// The daily souls, the boxes, and the explanation.
public sealed partial class PanelNewRaid
{
    const string Soul = daNewRaid.StaminaName;

    void UpdateDisplayedSoulNum()
    {
        _bossBanner.SetNowSoul();
        _dailySoulButton.SetParameter(Store._userData);
    }

    void UpdateAngerRewardsButton() => _rewardsButton.SetParameters(Store._userData);

    void ExecTakeDailySoul()
    {
        if (Store._userData is not { } user)
            return;
        // With a maximum of 10 and a gift of 3, a player with 7 souls has room for 3 and receives
        // them at once. With 8 there is room for 2, so the dialog asks first and 2 is reported.
        var (gift, room) = (DataManager.config.new_raid_daily_soul_num, DataManager.config.new_raid_soul_max - user.soul);
        if (user.IsSoulFull())
            PanelCommonDialog.Caution(_nullDialog, $"已經是最大值，無法回復{Soul}\n{red}請消費{Soul}後再執行。{end}");
        else if (gift <= room)
            ReceiveDailySoul(gift);
        else
            NewRaidDailySoulAcceptDialog.Create(_nullDialog)?.BringIn(user, yes =>
            {
                if (yes)
                    ReceiveDailySoul(room);
            });
    }

    /// <summary>
    /// The number goes into the message and not into the request. The display is refreshed whatever
    /// the result.
    /// </summary>
    void ReceiveDailySoul(int recoverNum) => this.Request(DataManager.accessor.ReceiveNewRaidDailySoul, result =>
    {
        UpdateDisplayedSoulNum();
        if (result == DP_RESULT.OK)
            PanelCommonDialog.Ask(_nullDialog, $"{Soul}{green3}回復{recoverNum}{end}！");
        else
            SequenceManager.SetErrorWindow(null,
                result == DP_RESULT.ERR_NEWRAID_ALREADY_RECOVERED_DAILY_SOUL ? "已領取本日份的魂力。" : MapCommonUtil.WithCode("由於發生問題，領取失敗。", result), "OK");
    });

    void ShowAngerDamageRewards() =>
        TotalAttackRewardWindow.Create(_nullDialog)?.BringIn(_resourceManager, Event?._treasureOpenBoxId ?? 0, UpdateAngerRewardsButton);

    void OnTapHowToPlay()
    {
        // Without an event or a dialog the tap has no effect, not even the sound.
        if (Event is not { } raid || PanelMultipleTutorialDialog.Create(_nullDialog, isLarge: true) is not { } dialog)
            return;
        Sfx.Play("SE_TOUCH");
        dialog.Initialize(NewRaidUtils.HowToPlayTitle, raid._howToPlayBundleNames.Select(page => new AssetBundleInfo(NewRaidUtils.HowToPlayBundlePath, page)));
        dialog.BringIn(_ => dialog.Dismiss(true));
    }
}
