/*
 * Runs a card-guessing game whose state is the player's cardRun. Deal at stage 0 takes the fee and
 * opens a run; every Deal then lays an open and a hidden card, Judge compares them and moves the
 * run up or ends it, and Retire cashes in. IsDealt keeps the turns in order: Judge needs cards on
 * the table, Deal and Retire need none.
 */
namespace Veylorn.Server;

// High and low: two different cards of a deck for each bet, and a ladder of prizes for the wins in a row.
public sealed partial class Casino
{
    static DeckRow DeckOf(Call call) =>
        Array.Find(call.World.Decks, deck => deck.deck_id == call.Int("deck_id")) ?? throw new Refusal(Result.HighAndLowNotExist);

    static CardRun RunOf(Call call, DeckRow deck) =>
        call.Player.cardRun is { } run && run.deck == deck.deck_id ? run : throw new Refusal(Result.HighAndLowNoRun);

    static void Deal(Call call)
    {
        var (deck, stage) = (DeckOf(call), call.Int("stage"));
        if (stage == 0)
        {
            // Pays out an earlier run first, since the new one takes its place.
            SettleRun(call);
            Rewards.PayItem(call, ItemId.CasinoCoin, deck.entry_fee);
            // Next excludes its upper bound: with five rates the bonus stage is 1 to 4, so not the
            // first bet.
            call.Player.cardRun = new() { deck = deck.deck_id, bonusStage = call.Random.Next(1, deck.rate.Length) };
        }
        var run = RunOf(call, deck);
        // Asking again must not bring an easier card.
        call.Require(stage == run.wins && stage < deck.rate.Length && !run.IsDealt, Result.HighAndLowWrongStage);
        // Shuffles a copy; the deck belongs to the world and is shared.
        var cards = deck.cards.ToArray();
        call.Random.Shuffle(cards);
        (run.open, run.hidden) = (cards[0], cards[1]);
        call.Answer["entry"] = new
        {
            own_card = CardOf(call, run.open), next_rarity = call.World.Characters[run.hidden].rarity, stage, bonus_stage = run.bonusStage,
        };
    }

    static void Judge(Call call)
    {
        var (run, rules, people) = (RunOf(call, DeckOf(call)), call.World.CasinoRules, call.World.Characters);
        call.Require(call.Int("stage") == run.wins && run.IsDealt, Result.HighAndLowWrongStage);
        // A tie counts as high: with 50 against 50, high wins and low loses.
        var isWon = people[run.hidden].iniap >= people[run.open].iniap == (call.Int("high") == 1);
        // Needs wins as it was for this bet, so it stands before the increase.
        AddPoints(call, isWon && run.wins == run.bonusStage ? rules.bonus_points : rules.card_points);
        run.wins = isWon ? run.wins + 1 : 0;
        call.Answer["game_result"] = new { result = isWon ? "win" : "lose", next_stage = run.wins, next_card = CardOf(call, run.hidden) };
        (run.open, run.hidden) = (0, 0);
        if (!isWon)
            call.Player.cardRun = null;
    }

    static void Retire(Call call)
    {
        var run = RunOf(call, DeckOf(call));
        call.Require(call.Int("stage") == run.wins - 1 && !run.IsDealt, Result.HighAndLowWrongStage);
        SettleRun(call);
    }

    /// <summary>Ends the run. Who has seen the next card has staked the prize on it, and leaves without.</summary>
    static void SettleRun(Call call)
    {
        // Three wins pay rate[2]; more wins than rates pay the last one.
        if (call.Player.cardRun is { wins: > 0, IsDealt: false } run && Array.Find(call.World.Decks, deck => deck.deck_id == run.deck) is { } played)
            PayCoins(call, played.rate[Math.Min(run.wins, played.rate.Length) - 1]);
        call.Player.cardRun = null;
    }

    static object CardOf(Call call, int cid)
    {
        var row = call.World.Characters[cid];
        return new { cid, row.name, atk = row.iniap, row.rarity };
    }
}
