/*
 * Checks that MasterList finds each published row by its key and answers null for absent keys, for
 * every table size from none to eight rows.
 */
namespace Veylorn.Tests;

public class MasterListTests
{
    [Fact]
    public void Every_row_is_found_and_nothing_beside_it()
    {
        // The extreme keys catch comparisons by subtraction, which would overflow.
        int[] keys = [int.MinValue, -5, 0, 2, 4, 6, 8, int.MaxValue];
        for (var count = 0; count <= keys.Length; count++)
        {
            var held = keys[..count];
            var list = new MasterList<sameCharacter>(row => row.cid);
            // Rows go in from high to low, so Find may not rely on the order given.
            list.Publish([.. held.Reverse().Select(key => new sameCharacter { cid = key })]);
            foreach (var key in keys.Concat([-4, 1, 9]))
                Assert.Equal(held.Contains(key) ? key : null, list.Find(key)?.cid);
        }
    }
}
