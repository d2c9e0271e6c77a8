/*
 * Shows the gold, rings, weapon success rate or rune grade that belong to a purchase, sale or
 * growth step, together with the buttons that carry it out. Initialize comes first: it lays the
 * bar out from an Option, zeroes the gold amounts and disables the execute button. From then on
 * the owner pushes in each figure and decides when a button may be pressed, as nothing here
 * compares cost with gold. Taps return to the owner as messages sent by name.
 */
namespace Veylorn;

/// <summary>The bar below every screen that spends or earns gold on cards. Its owner feeds it figures, and hears of its buttons by message.</summary>
public sealed partial class ComposeBottomInfo : Component
{
    /// <summary>Which parts a screen shows, and where.</summary>
    public sealed record Option
    {
        /// <summary>
        /// The factories below name only what differs from these defaults, so changing a default
        /// moves or relabels the bar of each screen that doesn't set it: -137, for instance, serves
        /// composing, limit break, evolution and skins alike.
        /// </summary>
        public bool enableAutoButton, enableResetButton, isShowRingInfo, isShowWeaponInfo;
        public string _moneyUpperCaption = "必要金額", _moneyUnderCaption = "所持金幣", _execButtonText = "合成";
        public float _moneyInfoPosX = -137, _execButtonPosX = 355;

        public static Option CreateComposeOption() => new() { enableAutoButton = true };
        public static Option CreateLimitBreakOption() => new();
        public static Option CreateWepComposeOption() => new() { isShowWeaponInfo = true, _moneyInfoPosX = 104 };
        public static Option CreateWepEvolevOption() => new() { _execButtonText = "進化" };
        public static Option CreateWepSkinOption() => new() { enableResetButton = true, _execButtonText = "變更" };
        public static Option CreateAlchemyOption() => new() { _moneyInfoPosX = -295, _execButtonText = "決定", _execButtonPosX = 325 };

        public static Option CreateSellOption() => new()
        {
            isShowRingInfo = true, _moneyUpperCaption = "獲得", _moneyUnderCaption = "所持", _moneyInfoPosX = -314, _execButtonText = "出售", _execButtonPosX = 354,
        };
    }

    public const string TemplatePath = "2D/Prefab/Common/Ver3/Panel_BottomInfo";

    [Ui] PanelMoneyInfo _moneyInfo;
    [Ui] PanelRingInfo _ringInfo, _superRingInfo, _destinyBkmarkInfo;
    [Ui] Button _execButton, _autoButton, _resetButton, _runeTableBase;
    [Ui] Label _execButtonText, _textMessage, _wepSuccessRateLabel;
    [Ui] SceneObject _nullWepSuccessRate, _nullRune;
    [Ui] RuneGradeNumber _runeGradeNumber;

    /// <summary>
    /// Null until Initialize; a tap before that is dropped.
    /// </summary>
    SceneObject? _parent;

    /// <summary>
    /// The upper amount, whatever its caption says: on the selling bar it is what the player gains,
    /// not a cost.
    /// </summary>
    public long NeedMoney { get; private set; }
    public long PlayerMoney { get; private set; }
    public RuneTable RuneTable { get; private set; }
    public SceneObject ExecButtonObject => _execButton.Object;

    public void Initialize(SceneObject parent, Option option)
    {
        (_parent, NeedMoney, PlayerMoney) = (parent, 0, 0);
        (_autoButton.Object.Active, _resetButton.Object.Active) = (option.enableAutoButton, option.enableResetButton);
        // The three ring rows appear together or not at all.
        _ringInfo.Object.Active = _superRingInfo.Object.Active = _destinyBkmarkInfo.Object.Active = option.isShowRingInfo;
        (_nullWepSuccessRate.Active, _nullRune.Active) = (option.isShowWeaponInfo, false);
        (_moneyInfo.Object.LocalX, _execButton.Object.LocalX) = (option._moneyInfoPosX, option._execButtonPosX);
        _moneyInfo.SetCaption(option._moneyUpperCaption, option._moneyUnderCaption);
        (_execButtonText.Text, _execButton.IsEnabled) = (option._execButtonText, false);
    }

    /// <summary>
    /// Without red the tag is null, and the amount is never marked with a plus; a screen that wants
    /// either another colour or the plus calls the longer overload.
    /// </summary>
    public void SetMoney(long amount, bool red) => SetMoney(amount, red ? WkitFontColorTag.red : null, plus: false);
    /// <summary>
    /// The assignment inside the call keeps the plain number for the owner to read back while the
    /// same number goes to the display.
    /// </summary>
    public void SetMoney(long amount, string? colorTag, bool plus) => _moneyInfo.SetUpperMoney(NeedMoney = amount, colorTag, plus);
    public void SetPlayerMoney(long amount, bool red) => SetPlayerMoney(amount, red ? WkitFontColorTag.red : null);
    public void SetPlayerMoney(long amount, string? colorTag) => _moneyInfo.SetUnderMoney(PlayerMoney = amount, colorTag);

    /// <summary>
    /// Ring amounts go straight to their rows and, unlike gold, are not kept here. Upper is the
    /// amount of the transaction, under is what the player holds.
    /// </summary>
    public void SetRing(long amount) => _ringInfo.SetUpperRing(amount, ItemCode.RING);
    public void SetPlayerRing(long amount) => _ringInfo.SetUnderRing(amount, ItemCode.RING);
    public void SetSuperRing(long amount) => _superRingInfo.SetUpperRing(amount, ItemCode.SUPER_RING);
    public void SetPlayerSuperRing(long amount) => _superRingInfo.SetUnderRing(amount, ItemCode.SUPER_RING);
    public void SetDestinyBookmark(long amount) => _destinyBkmarkInfo.SetUpperRing(amount, ItemCode.DESTINY_BOOKMARK);
    public void SetPlayerDestinyBookmark(long amount) => _destinyBkmarkInfo.SetUnderRing(amount, ItemCode.DESTINY_BOOKMARK);

    public void SetWeaponSuccessRate(int percent) => _wepSuccessRateLabel.Text = $"{percent}%";
    /// <summary>
    /// The opening tags are written out here, and the shared end tag closes them.
    /// </summary>
    public void SetMessage(string text) => _textMessage.Text = $"[c][ff0000]{text}{WkitFontColorTag.end}";
    public void SetButtonEnable(bool enable) => _execButton.IsEnabled = enable;
    public void SetAutoButtonEnable(bool enable) => _autoButton.IsEnabled = enable;
    public void SetResetButtonEnable(bool enable) => _resetButton.IsEnabled = enable;
    public bool IsExecButtonEnable() => _execButton.IsEnabled;
    /// <summary>
    /// Exactly one of the two is visible after this call, even on a bar whose option asked for no
    /// weapon info.
    /// </summary>
    public void ShowWeaponInfo(bool isRuneInfo) => (_nullRune.Active, _nullWepSuccessRate.Active) = (isRuneInfo, !isRuneInfo);

    public void SetRuneInfo(RuneTable table)
    {
        _runeGradeNumber.SetRuneGrade(RuneTable = table);
        // Without a rune table the base turns half grey. Only the colour is set here, not whether
        // the button is enabled.
        _runeTableBase.NormalColor = table == RuneTable.None ? new(0.5f, 0.5f, 0.5f) : Color.White;
        _runeTableBase.UpdateColor();
    }

    /// <summary>
    /// These names must match the handler methods of the owner, so renaming one there means
    /// changing the string here.
    /// </summary>
    void OnTapExec() => _parent?.Send("Execute");
    void OnTapAutoSelect() => _parent?.Send("AutoSelect");
    void OnTapReset() => _parent?.Send("Reset");
    void OnTapRuneTable() => _parent?.Send("OpenRuneInfo");
}
