/*
 * One row of the item master; daItem finds it by item_id for names and counter words.
 */
namespace Veylorn;

public sealed class ItemDesc
{
    public int item_id;
    public string name;
    public string unit;
    public string profile;
}
