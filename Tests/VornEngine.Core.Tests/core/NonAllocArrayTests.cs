/*
 * Checks two arrays that reuse their storage, one for structs and one for objects. Live elements
 * lie between a front, which Dequeue moves on, and an end, where Add and Pop work. ToList shows
 * only this range, while Array exposes the storage itself, so the tests compare the two to see
 * what an operation really touched.
 */
namespace VornEngine.Core.Tests;

public class NonAllocArrayTests
{
    [Fact]
    public void It_grows_only_when_it_may()
    {
        var array = new CStructNonAllocArray<int>(2);
        array.Add(1);
        array.Add(2);

        // Full at 2 of 2: without leave to resize the element is refused; with it the capacity
        // doubles to 4.
        Assert.False(array.Add(3, pResize: false));
        Assert.True(array.Add(3));
        Assert.Equal((4, 3), (array.MaxLenght, array.Count));
        Assert.Equal([1, 2, 3], array.ToList());

        // Doubling alone would never get away from a capacity of zero.
        var empty = new CStructNonAllocArray<int>(0);
        Assert.True(empty.Add(7));
        Assert.Equal([7], empty.ToList());
    }

    [Fact]
    public void Elements_leave_from_both_ends()
    {
        var array = Filled(3, 1, 4, 2);

        Assert.Equal(3, array.Dequeue());
        array.Add(5);                           // the place at the front is not used again before Clear
        Assert.Equal([1, 4, 2, 5], array.ToList());

        array.Sort(Comparer<int>.Default);
        Assert.Equal([1, 2, 4, 5], array.ToList());
        // The dequeued 3 still lies in the storage, so Sort has kept to the live range.
        Assert.Equal(3, array.Array[0]);

        array.Reverse();
        Assert.Equal(1, array.Pop());
        Assert.Equal(2, array.Peak());

        array.Clear();
        array.Add(9);
        Assert.Equal(9, array.Array[0]);
    }

    [Fact]
    public void Removing_leaves_a_hole_and_compares_objects_by_identity()
    {
        var (a, b) = ("text", new string("text"));
        var array = new CNonAllocArray<string>(4);
        array.CopyFrom([a, b]);

        // Equal text but a third object, so nothing goes.
        array.Remove(new string("text"));
        Assert.Equal([a, b], array.ToList());

        array.Remove(b);
        Assert.Equal([a, null], array.ToList());
        Assert.False(array.Contains(b));

        var numbers = Filled(1, 2, 2);
        // With a comparer equality counts, yet only the first match is blanked and the count stays
        // 3.
        numbers.Remove(2, EqualityComparer<int>.Default);
        Assert.Equal([1, 0, 2], numbers.ToList());
        numbers.ClearAndNull();
        Assert.Equal([0, 0, 0], numbers.Array.Take(3));
    }

    [Fact]
    public void Shuffling_leaves_no_element_at_its_place()
    {
        var array = new CStructNonAllocArray<int>(10);
        for (var round = 0; round < 100; round++)
        {
            array.CopyFrom([.. Enumerable.Range(0, 7)]);
            array.Shuffle();
            // An ordinary shuffle of seven would leave some element in place in about 63 of 100
            // rounds.
            Assert.DoesNotContain(Enumerable.Range(0, 7), i => array[i] == i);
            Assert.Equal(Enumerable.Range(0, 7), array.ToList().Order());
        }
    }

    private static CStructNonAllocArray<int> Filled(params int[] numbers)
    {
        var array = new CStructNonAllocArray<int>(numbers.Length);
        array.CopyFrom(numbers);
        return array;
    }
}
