/*
 * Shows one entry of a casino list and reports when it is chosen. One of the InitCasinoItem
 * overloads must run first: it fills the shared CasinoRow and lets ShowPrice store the record,
 * which Execute later sends to the parent.
 */
namespace Veylorn;

/// <summary>A tournament, a deck or a quest that costs coins. Its parent hears "SelectCasino" with that record.</summary>
public sealed class CasinoListItem : Component
{
    [Ui] CasinoRow _row;
    [Ui] Sprite _cup;
    [Ui] Label _TicketNum, _RaceBet;
    [Ui] SceneObject _nullCasinoCoin, _nullCasinoRaceInfo;

    object? _record;

    public void InitCasinoItem(MapTextureManager texManager, SceneObject parent, CasinoData quest)
    {
        _row.FillQuest(texManager, parent, quest, 0);
        // The digest is read after FillQuest, which sets it. It is what the parent receives, not
        // the CasinoData, and it is null if the quest has none.
        ShowPrice(_row.GetQuestDigest(), $"×{quest.ticket_num}");
    }

    public void InitCasinoItem(MapTextureManager texManager, SceneObject parent, CasinoHighAndLowData deck)
    {
        _row.Fill(texManager, parent, deck.text);
        ShowPrice(deck, $"×{deck.entry_fee}");
    }

    public void InitCasinoItem(MapTextureManager texManager, SceneObject parent, CasinoRaceData race)
    {
        _row.Fill(texManager, parent, race.tournament_name);
        _cup.SpriteName = $"Casino_Cup{race.tournament_type:D2}";
        ShowPrice(race, $"1BET: {race.bet_min}枚");
    }

    void Execute() => _row.Choose("SelectCasino", _record);

    /// <summary>
    /// The record's type decides between the race's bet and the coin price.
    /// </summary>
    void ShowPrice(object? record, string price)
    {
        var isRace = record is CasinoRaceData;
        (_record, _nullCasinoRaceInfo.Active, _nullCasinoCoin.Active, (isRace ? _RaceBet : _TicketNum).Text) = (record, isRace, !isRace, price);
    }
}
