/*
 * Offers both attacks for either a boss quest or a raging boss. Each BringIn finds the prices and
 * the bonus data for its kind of fight, passes them to Offer, and then fills the section that
 * shows the target. Offer sets up the buttons and opens the window, and a tap on one of them comes
 * back through its callback as an attack with its price.
 */
using static Veylorn.daNewRaid;
using static Veylorn.WkitFontColorTag;

namespace Veylorn;

/// <summary>The choice between a normal and a full attack on a boss. Its callback learns the choice and its price, and nothing of a closed window.</summary>
public sealed class NewRaidConsumeSoulWindow : NewRaidDialog<AttackType?>
{
    /// <summary>
    /// The price stands in when a quest carries no raid info; the height makes room for the
    /// postscript.
    /// </summary>
    const int UnknownPrice = 99, PostscriptHeight = 76;

    [Ui] SceneObject _nullQuest, _nullAnger;
    [Ui] Sprite _frame;
    [Ui] NewRaidAngerQuestItem _angerQuest;
    [Ui] Label _totalDamage, _soulNum, _postscript;
    [Ui] ConsumeSoulButton _normalButton, _fullButton;

    public static NewRaidConsumeSoulWindow? Create(SceneObject? parent) =>
        Create<NewRaidConsumeSoulWindow>(PanelNewRaid.Folder + "NewRaidConsumeSoulWindow", parent);

    public void BringIn(QuestDigest quest, MapTextureManager mapTexManager, CardResourceManager resourceManager, Action<AttackType, int> chosen)
    {
        var info = quest.NewRaidQuestInfo;
        Offer(info?._normalAttackSoul ?? UnknownPrice, info?._fullAttackSoul ?? UnknownPrice, DataManager.gameinfo.new_raid?._bossQuestData, chosen);
        var row = QuestContentsItem.Create(_nullQuest)!;
        row.Initialize(Object, quest, mapTexManager, resourceManager, mapTexManager.GetDummyIconTex());
        row.SetCondition();
        row.SetUnselectable();
    }

    public void BringIn(NewRaidQuestInfo boss, Action<AttackType, int> chosen)
    {
        var (config, data) = (DataManager.config, DataManager.gameinfo.new_raid?._angerBossQuestData);
        Offer(config.new_raid_anger_boss_normal_attack_soul, config.new_raid_anger_boss_full_attack_soul, data, chosen);
        (_nullAnger.Active, _totalDamage.Text) = (true, $"{boss.TotalDamage:N0}");
        // This adds to the present height, so BringIn should run once per window.
        _frame.Height += PostscriptHeight;
        // The line about the time limit is left out when there is no battle data, while the one
        // about the damage limit stays.
        _postscript.Text = Red((data is null ? "" : $"※每場戰鬥有{data._battleTime}秒的限制時間。\n") + "※每場戰鬥有給予傷害的上限。");
        _angerQuest.Initialize(null, null, isTimeUpLabelOnly: true);
        _angerQuest.SetQuest(boss, DataManager.getServerTime());
    }

    /// <summary>
    /// Null stands for no choice, and Offer then does not call the caller back.
    /// </summary>
    protected override void Close() => Answer(null, "SE_CANCEL");

    void Offer(int normalSouls, int fullSouls, NewRaidBossBattle? bonus, Action<AttackType, int> chosen)
    {
        _soulNum.Text = $"×{DataManager.newRaid._userData?.soul ?? 0:#,0}";
        _normalButton.SetParameters(normalSouls, null);
        // Only the full attack gets the bonus data; the normal one is always described as having
        // no effect.
        _fullButton.SetParameters(fullSouls, bonus);
        Open(choice =>
        {
            // The price is taken from the tapped button, so the caller gets the same number that
            // the player saw.
            if (choice is { } attack)
                chosen(attack, (attack == AttackType.Full ? _fullButton : _normalButton).Souls);
        });
    }

    void OnTapNormalAttack() => Answer(AttackType.Normal);
    void OnTapFullAttack() => Answer(AttackType.Full);
}
