/*
 * Holds a sortie's result and the pieces that put it on the screen. Initialize takes the data and
 * must come first; ResourcesPreLoad fetches the grade's textures and the background. Then the
 * owner either runs ResultCoroutine, which unfolds everything step by step, or calls
 * ForceApplyResultData, which sets the final state at once; both go through the same Show and
 * Setup methods. The buttons stay off until the owner calls SetActiveButtons. The OK button calls
 * the owner's handler, and the log button opens the damage ranking.
 */
using System.Numerics;
using static Veylorn.UtilSortie;

namespace Veylorn;

/// <summary>The end of a sortie: its damage, its grade and its boxes, one after another or all at once.</summary>
public sealed partial class SortieResultManager : Component, ISortieResultMessageTarget
{
    public sealed record InitParams(
        int totalDamage, int chainCount, int chainBonusDamage, SortieEvaluation evaluation, int nextBorder, bool isDamageNewRecord, bool isEvaluationNewRecord,
        List<ItemDetail> items, List<ItemDetail> vipItems, SortieCharaInfo[] charaInfos, SortieInfo.ThemeSetting? themeSetting);

    const float BoxPitch = 110, BoxHeight = 10, BoxScale = 0.46f;
    const int BoxDepth = 200;
    const string VipClip = "SortieResult_Vip_Ornament";

    static readonly Color BackgroundTint = new(0.6745098f, 0.61960787f, 0.53333336f);

    [Ui] Panel _mainPanel;
    [Ui] Label _damageLabel, _labelNextRecordDamage;
    [Ui] SceneObject _nullTreasures, _nullVipTreasures, _nullBackground, _nullOkButton, _nullLogButton, _nullBattleLog;
    [Ui] SceneObject _nullDamageNewRecord, _nullEvalationNewRecord, _nullChain, _nullParticleIn, _nullParticleLoop, _bestRank, _nextRecord;
    [Ui] Picture _texEvaluationBase, _texEvaluationEffect, _texEvaluationGorgeous, _texNextRecordEval;
    [Ui] Sprite _sprChainNumOne, _sprChainNumTen;
    [Ui] ClipPlayer _evaluationAnimation, _shakeAnimation, _vipBaseAnimation;

    readonly List<ItemTreasureBox> _treasures = [];
    InitParams _initParams = null!;
    SortieBattleLogDialog? _logDialog;
    Action? _onClickOk;

    public void Initialize(InitParams initParams)
    {
        (_initParams, _isFinishResult) = (initParams, false);
        // The relay sits on the object that plays the grade's clips and turns their "Shake" beat
        // into ProcessOnShake. GetOrAdd keeps a second Initialize from adding another.
        _evaluationAnimation.Object.GetOrAdd<SortieAnimationEventRelay>().resultReceiver = this;
        // Without the pass's boxes, the others have the middle.
        if (initParams.vipItems.Count == 0)
            _nullTreasures.LocalX = 0;
        SetActiveButtons(false);
    }

    public IEnumerator ResourcesPreLoad(SortieEvaluation evaluation)
    {
        var grade = new AssetWait<Texture>(Folder, GetEvaluationTextureFileName(evaluation));
        yield return grade;
        // The base, the effect and the gorgeous layer are the same picture, so one load serves all
        // three.
        _texEvaluationBase.Texture = _texEvaluationEffect.Texture = _texEvaluationGorgeous.Texture = grade.Asset;
        // The next grade is the enum's following value; the best grade has none, and its picture
        // is left alone.
        if (!IsBestEvaluation(evaluation))
        {
            var next = new AssetWait<Texture>(Folder, GetEvaluationTextureFileName(evaluation + 1));
            yield return next;
            _texNextRecordEval.Texture = next.Asset;
        }
        // The tint is applied once the background has been made; if there is none, or it has no
        // picture, nothing happens.
        yield return PlaceBackground(_nullBackground, static made => made?.GetBelow<Picture>()?.Color = BackgroundTint);
    }

    public void ForceApplyResultData()
    {
        SetupChainCount(_initParams.chainCount);
        ShowTotalDamage();
        ShowNextRecord();
        // Goes straight to the looping clip, without the entrance and its sparks.
        ShowEvaluation(isLoop: true);
        _vipBaseAnimation.Object.Active = _initParams.vipItems.Count > 0;
        _vipBaseAnimation.JumpToEnd(VipClip);
        // The boxes must exist before the loop below, which starts each opening clip only to jump
        // to its end.
        SetupTreasureBox(_initParams.items, _initParams.vipItems);
        foreach (var box in _treasures)
        {
            Animate(box, "_Open");
            box.SkipAnimation();
        }
    }

    public void SetActiveButtons(bool isActive) => _nullOkButton.Active = _nullLogButton.Active = isActive;

    public void SetOkButtonHandler(Action? onClickOk) => _onClickOk = onClickOk;

    public void ProcessOnShake() => _shakeAnimation.Restart("SortieResult_Shake");

    /// <summary>
    /// Relies on the enum's order from low to high; a grade outside both ranges counts as low. The
    /// ending is added to whichever arm was chosen, so S_N in a loop gives
    /// "Result_Evaluation_High_Loop".
    /// </summary>
    public static string GetEvaluationAnimName(SortieEvaluation evaluation, bool isLoop) => evaluation switch
    {
        >= SortieEvaluation.S_N and <= SortieEvaluation.SSS_P => "Result_Evaluation_High",
        >= SortieEvaluation.A_M and <= SortieEvaluation.A_P => "Result_Evaluation_Middle",
        _ => "Result_Evaluation_Low",
    } + (isLoop ? "_Loop" : "");

    /// <summary>
    /// The clips count from 00, one below the enum's value: a kind of value 3 gives "TreasurBox02".
    /// None and Max fall back to 00.
    /// </summary>
    static string GetTreasureBoxBaseAnimName(TreasureType kind) => $"TreasurBox{(kind is TreasureType.None or TreasureType.Max ? 0 : (int)kind - 1):D2}";

    /// <summary>
    /// The box must have been initialized with its item, as the item's kind chooses the clip.
    /// </summary>
    static void Animate(ItemTreasureBox box, string ending) => box.StartAnimation(0, GetTreasureBoxBaseAnimName(box.GetTreasureItem()!.treasure) + ending);

    void SetupChainCount(int chainCount)
    {
        ShowChain(chainCount, _sprChainNumTen, _sprChainNumOne);
        _nullChain.Active = true;
    }

    void ShowTotalDamage() => (_damageLabel.Text, _nullDamageNewRecord.Active) = ($"{_initParams.totalDamage:#,0}", _initParams.isDamageNewRecord);

    void ShowNextRecord()
    {
        // Either the best-rank mark or the next grade with its border is shown, never both.
        var isBest = IsBestEvaluation(_initParams.evaluation);
        (_bestRank.Active, _nextRecord.Active, _labelNextRecordDamage.Text) = (isBest, !isBest, $"{_initParams.nextBorder:#,0}");
    }

    void ShowEvaluation(bool isLoop)
    {
        var grade = _initParams.evaluation;
        (_evaluationAnimation.Object.Active, _nullEvalationNewRecord.Active) = (true, _initParams.isEvaluationNewRecord);
        (_nullParticleIn.Active, _nullParticleLoop.Active) = (!isLoop, grade > SortieEvaluation.A_M);
        _evaluationAnimation.Play(GetEvaluationAnimName(grade, isLoop));
        // The entrance clip runs once and the loop follows it without further help.
        if (!isLoop)
            _evaluationAnimation.Queue(GetEvaluationAnimName(grade, isLoop: true));
    }

    /// <summary>
    /// Appends the plain boxes and then the VIP ones to _treasures. StateShowTreasure counts on
    /// that order, and on the list being empty beforehand, to find where the VIP boxes begin.
    /// </summary>
    void SetupTreasureBox(List<ItemDetail> details, List<ItemDetail> vipDetails)
    {
        foreach (var (items, parent) in new[] { (details, _nullTreasures), (vipDetails, _nullVipTreasures) })
            foreach (var (i, item) in items.Index())
            {
                // Each row is centred on its parent: three boxes stand at -110, 0 and 110, two at
                // -55 and 55.
                var box = Resources.Instantiate<ItemTreasureBox>("2D/Prefab/Common/Panel_TreasureBox", parent)!;
                (box.Object.LocalPosition, box.Object.LocalScale) = (new((i - (items.Count - 1) / 2f) * BoxPitch, BoxHeight, 0), new Vector3(BoxScale));
                // Depth is counted from the main panel, so the boxes stay 200 or more above it,
                // each one above its left neighbour.
                box.Get<Panel>()!.Depth = _mainPanel.Depth + BoxDepth + i;
                box.Initialize(item, isArcanaNameIndention: false);
                _treasures.Add(box);
            }
    }

    void OnClickOk()
    {
        Sfx.Play("SE_FIX");
        _onClickOk?.Invoke();
    }

    void OnClickLog()
    {
        // One log at a time, however often the button is pressed.
        if (_logDialog)
            return;
        Sfx.Play("SE_TOUCH");
        var (play, log) = (_initParams, _logDialog = Resources.Instantiate<SortieBattleLogDialog>("2D/Prefab/Sortie/SortieBattleLogDialog", _nullBattleLog)!);
        // The dialog gets the spark objects themselves, because it switches them off while it is
        // open.
        log.Initialize(play.totalDamage, play.chainCount, play.evaluation, play.charaInfos, play.themeSetting, _nullParticleIn, _nullParticleLoop);
        // The dialog calls this after its closing clip, so it is destroyed only once it has left
        // the screen.
        log.SetCloseButtonHandler(log.Object.Destroy);
    }
}
