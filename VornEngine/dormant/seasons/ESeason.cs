/*
 * Names the season of a day, with None for one outside all seasons.
 */
namespace VornEngine;

public enum ESeason
{
    None = 0,
    Christmas = 1,
}
