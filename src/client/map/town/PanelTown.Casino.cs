/*
 * Sets up the two casino kinds of town. InitCasino hands over to a PanelCasino, whose way back is
 * OnClickBack; InitTimeAttack checks that the casino is open, builds the rows, fills in the
 * rewards and asks for the dealer's picture. That picture arrives later: _isLoadingCasinoBanner
 * makes ShowArrivedPictures look for it and pass it to SetCasinoBannerTexture, which ends the
 * waiting.
 */
namespace Veylorn;

// The two casinos: the prison's lists its time attacks beside the dealer, the other has a panel of its own.
public sealed partial class PanelTown
{
    [Ui] Picture _casinoBannerTex;
    [Ui] ClipPlayer _casinoBgAnim;

    readonly List<TimeAttackListItem> _timeAttackItems = [];
    PanelCasino? _panelCasino;
    bool _isLoadingCasinoBanner;

    public void OnClickBack() => _owner?.Send("OnTapExit");

    public void OnTapBack()
    {
        Sfx.Play("SE_FIX");
        if (_state == LandmarkState.Update && SeqMap.isNormalCasinoTown)
            _panelCasino?.OnClickBack();
    }

    void InitCasino()
    {
        SequenceManager.FinishTransition();
        // A panel made earlier is used again until Dismiss destroys it and clears the field.
        _panelCasino ??= PanelCasino.Create(Object);
        _panelCasino?.Initialize(OnClickBack);
    }

    void InitTimeAttack(daPlaceInfo place)
    {
        if (!DataManager.casino.time_attack.isCasinoOpen(CasinoType.Preson))
        {
            // Builds no rows; the dialog's callback sets ExitTimeAttack, by which the scene learns
            // that the town is to be left.
            ShowTimeAttackEventNotOpen();
            return;
        }
        CreateTimeAttackList(place, 0);
        UpdateCasinoReward(place);
        RequestCasinoBannerLoad();
    }

    void RequestCasinoBannerLoad()
    {
        MapTexManager.LoadCasinoCharaTex("cha_2d_whole_p_csn_dealer");
        _isLoadingCasinoBanner = true;
    }

    void SetCasinoBannerTexture(Texture tex)
    {
        (_casinoBannerTex.Texture, _casinoBannerTex.Object.Active, _isLoadingCasinoBanner) = (tex, true, false);
        _casinoBgAnim.Restart("RaidBanner");
    }

    void ShowTimeAttackEventNotOpen() =>
        _commonDialog.Tell("現在賭場正在準備中\n請等待下次的開放時間", () => (lastMode, _state) = (LastMode.FromMap, LandmarkState.ExitTimeAttack));

    void CreateTimeAttackList(daPlaceInfo place, int difficultyKind)
    {
        // Keeps casino quests that can be executed now; a null quest array counts as empty.
        var offered = (place.getQuests() ?? []).Where(quest => quest is { isTimeExecutable: true, is_casino: true }).ToList();
        var names = RowNames(offered, nameof(TimeAttackListItem));
        MapTexManager.CreateIconTextures(null, offered.Select(quest => quest.OwnIconName() ?? MapTexManager.GetIconTexName(MapTextureManager._iconIdCasino, 0)));
        DestroyTimeAttackRows();
        // Ordinal order of the padded names keeps _timeAttackItems in the order the grid uses, so
        // an index found in the list is also a position on screen.
        foreach (var quest in offered.OrderBy(quest => names[quest.quest_id], StringComparer.Ordinal))
        {
            // A row that can't be created ends the list here; those already made stay and are laid
            // out.
            if (TimeAttackListItem.Create(_questListRoot.Object) is not { } row)
                break;
            // A quest without a current record gets 0 for both its end and its best time.
            var current = DataManager.quest.findCurrent(quest.quest_id);
            row.Object.Name = names[quest.quest_id];
            row.InitTimeAttackItem(MapTexManager, Object, new TimeAttackData
            {
                quest_id = quest.quest_id, quest_name = quest.name, quest_lv = quest.difficulty, ticket_num = quest.casino_coin,
                valid_time = current?.end ?? 0, best_time = current?.time_record ?? 0, quest_stage = QuestListItem.StageOf(quest),
            }, difficultyKind);
            _timeAttackItems.Add(row);
        }
        _questListRoot.Reposition();
    }

    void DestroyTimeAttackRows()
    {
        // The list is emptied along with the objects, so that later passes over it don't reach
        // destroyed rows.
        _timeAttackItems.ForEach(row => row.DestroyItem());
        _timeAttackItems.Clear();
    }

    /// <summary>Writes how often each cell of the roulettes has paid out into the quests' rewards.</summary>
    static void UpdateCasinoReward(daPlaceInfo place)
    {
        // Cells and counts are paired by position up to the shorter array: with 8 cells and 5
        // counts the last 3 cells keep their pay_out.
        foreach (var quest in place.getQuests() ?? [])
            if (quest.casino_reward is { } reward && DataManager.quest.findCurrent(quest.quest_id)?.casino_pay_out is { } paid)
                foreach (var (cells, counts) in new[] { (reward.gold, paid.gold), (reward.silver, paid.silver), (reward.copper, paid.copper) })
                    foreach (var (cell, count) in (cells ?? []).Zip(counts ?? []))
                        cell.pay_out = count;
    }
}
