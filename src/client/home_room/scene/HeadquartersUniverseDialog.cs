namespace Veylorn;

/// <summary>The mirror's gauge, large. When it is full, the way to the quests of other worlds leads through here.</summary>
public sealed class HeadquartersUniverseDialog : Component, IWindow
{
    const int FullLength = 1268;

    [Ui] Sprite _gauge, _fullEffectSprite;
    [Ui] Button _goButton, _cancelButton, _offButton;
    [Ui] SceneObject _fullEffect;
    [Ui] Label _title, _descriptionText, _offButtonLabel;

    Action<bool>? _callback;

    /// <summary>The light of the full gauge warns of the special quest.</summary>
    public static Color FullColor => DataManager.headquarters.home.IsXwrUniverseOccured() ? new(1, 0, 0) : Color.White;

    public static float GetUniverseGaugeParam(int gauge) =>
        DataManager.config.universe_quest_gauge_max is > 0 and var max ? Math.Min((float)gauge / max, 1) : 0;

    /// <summary>The bar's round ends alone would look like a little light, so an empty one is hidden.</summary>
    public static void Stretch(Sprite bar, int gauge, int length)
    {
        bar.Width = (int)(GetUniverseGaugeParam(gauge) * length) + HeadquartersMainPanel.StartGaugeSize;
        bar.Object.Active = bar.Width > HeadquartersMainPanel.StartGaugeSize;
    }

    public void Init(Action<bool> callback)
    {
        _callback = callback;
        UpdateUniverseGauge();
        var (isOpen, isFull) = (daHeadquarters.IsUniverseQuestOpen(), DataManager.headquarters.IsGaugeMax);
        (_title.Text, _descriptionText.Text, _offButtonLabel.Text) = isOpen
            ? ("萬象鏡的光", "用光填滿萬象鏡，解決各地發生的異變吧！", "窺視萬象鏡")
            : ("？？？？", "好像要發生什麼了，但是不曉得用法……", "通過4部序章\n開放");
        _offButton.Object.Active = !(_goButton.Object.Active = isOpen && isFull);
        (_fullEffect.Active, _fullEffectSprite.Color) = (isFull, FullColor);
    }

    public void UpdateUniverseGauge() => Stretch(_gauge, DataManager.headquarters.home.universe_gauge, FullLength);

    bool IWindow.IsOpen() => true;

    protected override void OnFrame()
    {
        if (SequenceManager.PollBackButton(this))
            OnClickCancel();
    }

    void OnClickGo()
    {
        Sfx.Play("SE_TOUCH");
        Answer(true);
    }

    void OnClickCancel() => Answer(false);

    void Answer(bool go)
    {
        if (!_cancelButton.IsEnabled)
            return;
        _goButton.IsEnabled = _cancelButton.IsEnabled = false;
        _callback?.Invoke(go);
    }
}
